import { useEffect } from 'react'
import { useToast } from './ToastContext'

/** Shows an error toast when it is mounted, and again when the message changes. */
export function ErrorToastOnMount({ message }: { message: string }) {
  const { showErrorToast } = useToast()
  useEffect(() => showErrorToast(message, true), [message, showErrorToast])
  return null
}
