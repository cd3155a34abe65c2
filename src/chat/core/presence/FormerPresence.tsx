import { useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { endFormerPresence } from './reportPresence'

/** Tells the backend at the start that the person has left the channel that was open when the app was closed. */
export function FormerPresence() {
  const environment = useRelayEnvironment()
  useEffect(() => void endFormerPresence(environment), [environment])
  return null
}
