import { useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { lastPerson } from '@/core/session/lastPerson'
import { endLocationServices } from './endLocationServices'
import { useIsSharing } from './sharing/own-shares/useIsSharing'
import { stopPhoneUploads } from './sharing/uploads/phoneUploads'

interface Props {
  /** How many times in a row the app could not open for lack of a network. It opens as soon as there is one. */
  failedStarts: number
}

/**
 * Rendered where somebody can't get into the app. There, they can neither see nor stop what their phone keeps sharing
 * by itself, so the sharing ends. If all that is missing is the network, each share ends when its time is up.
 */
export default function UnseenSharingEnd({ failedStarts }: Props) {
  const environment = useRelayEnvironment()
  const isSharing = useIsSharing(lastPerson.getId())
  useEffect(() => {
    if (!failedStarts) void endLocationServices(environment)
  }, [failedStarts, environment])
  useEffect(() => {
    if (!isSharing) void stopPhoneUploads()
  }, [isSharing])
  return null
}
