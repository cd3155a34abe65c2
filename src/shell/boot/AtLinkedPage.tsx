import { type PropsWithChildren, useLayoutEffect, useState } from 'react'
import { useNavigate } from '@/core/navigation/useNavigate'
import { openLinkedPage } from './openLinkedPage'

/** Goes to the page that a link has asked for before drawing the app, so that no other page shows first. */
export function AtLinkedPage({ children }: PropsWithChildren) {
  const navigate = useNavigate()
  const [hasArrived, setHasArrived] = useState(false)
  useLayoutEffect(() => {
    openLinkedPage(navigate)
    setHasArrived(true)
  }, [navigate])
  return hasArrived && children
}
