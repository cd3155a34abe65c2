import { useEffect } from 'react'
import { useToast } from './ToastContext'

/** Tells of a failure when it is drawn, and again when the message changes. */
export function ErrorToastOnMount({ message }: { message: string }) {
  const { showErrorToast } = useToast()
  useEffect(() => showErrorToast(message, true), [message, showErrorToast])
  return null
}
