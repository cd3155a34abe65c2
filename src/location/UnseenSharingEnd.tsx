import { useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { endLocationServices } from './endLocationServices'
import { removeExpiredShares } from './sharing/own-shares/ownShares'
import { UserLocationStore } from './sharing/own-shares/UserLocationStore'
import { stopPhoneUploads } from './sharing/uploads/phoneUploads'

interface Props {
  /** How many times in a row the app could not open for lack of a network. It opens as soon as there is one. */
  failedStarts: number
}

/**
 * Rendered where somebody can't get into the app. There, they can neither see nor stop what their phone keeps sharing
 * by itself, so the sharing ends. If all that is missing is the network, only the shares whose time is up end.
 */
export default function UnseenSharingEnd({ failedStarts }: Props) {
  const environment = useRelayEnvironment()
  useEffect(() => {
    if (!failedStarts) return void endLocationServices(environment)
    removeExpiredShares()
    if (!UserLocationStore.get('shares')?.length) void stopPhoneUploads()
  }, [failedStarts, environment])
  return null
}
