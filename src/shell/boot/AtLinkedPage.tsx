import { type PropsWithChildren, useLayoutEffect, useState } from 'react'
import { useNavigate } from '@/core/navigation/useNavigate'
import { openLinkedPage } from './openLinkedPage'

/** Takes the app to what a link has asked for, before it is drawn: no other page shows first. */
export function AtLinkedPage({ children }: PropsWithChildren) {
  const navigate = useNavigate()
  const [isThere, setIsThere] = useState(false)
  useLayoutEffect(() => {
    openLinkedPage(navigate)
    setIsThere(true)
  }, [navigate])
  return isThere && children
}
