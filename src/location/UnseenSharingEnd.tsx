import { useEffect, useEffectEvent } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { lastPerson } from '@/core/session/lastPerson'
import { endLocationServices } from './endLocationServices'
import { useIsSharing } from './sharing/own-shares/useIsSharing'
import { stopPhoneUploads } from './sharing/uploads/phoneUploads'

interface Props {
  /** Whether the app opens as soon as there is a network. */
  isAwaitingNetwork: boolean
}

/**
 * Rendered where somebody can't get into the app. There, they can neither see nor stop what their phone keeps sharing
 * by itself, so the sharing ends. If all that is missing is the network, each share ends when its time is up.
 */
export default function UnseenSharingEnd({ isAwaitingNetwork }: Props) {
  const environment = useRelayEnvironment()
  const isSharing = useIsSharing(lastPerson.getId())
  // Doesn't run again when somebody else signs in: their session can't end what this person shares.
  const end = useEffectEvent(() => endLocationServices(environment))
  useEffect(() => {
    if (!isAwaitingNetwork) void end()
  }, [isAwaitingNetwork])
  useEffect(() => {
    if (!isSharing) void stopPhoneUploads()
  }, [isSharing])
  return null
}
