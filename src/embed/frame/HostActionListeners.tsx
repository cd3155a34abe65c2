import { useEffect } from 'react'
import { gameVisit } from '@/core/host/gameVisit'
import { isEmbedded } from '@/core/host/hostBridge'
import { EmbedKeyboardEventsListener } from './EmbedKeyboardEventsListener'
import { ExternalNotificationListener } from './ExternalNotificationListener'
import { HostNavigateListener } from './HostNavigateListener'

/** The listeners for events that a host game sends of its own accord. */
export function HostActionListeners() {
  useEffect(() => {
    if (isEmbedded) gameVisit.begin()
  }, [])
  return (
    <>
      <ExternalNotificationListener />
      <HostNavigateListener />
      <EmbedKeyboardEventsListener />
    </>
  )
}
