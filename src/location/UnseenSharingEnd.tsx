import { useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { endLocationServices } from './endLocationServices'
import { removeExpiredShares } from './sharing/own-shares/ownShares'
import { UserLocationStore } from './sharing/own-shares/UserLocationStore'
import { stopPhoneUploads } from './sharing/uploads/phoneUploads'

interface Props {
  /** How often in a row the app has not opened for want of a network. It opens as soon as there is one. */
  failedStarts: number
}

/**
 * Stands where somebody does not get into the app. They could neither see nor end what their phone goes on telling others
 * by itself, so it ends. Without a network, only what is over does.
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
