import { useRef, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { BackgroundLocationSharingService_me$key } from '@/__generated__/BackgroundLocationSharingService_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { isPlainWeb } from '@/core/platform/platform'
import { Poller } from '@/core/time/Poller'
import {
  type DevicePosition,
  FRESH_POSITION_OPTIONS,
  useCurrentLocation,
} from '../../position/CurrentLocationContext'
import { endForbiddenShares } from '../own-shares/endForbiddenShares'
import { useEndWithMeetup } from '../own-shares/useEndWithMeetup'
import { useIsSharing } from '../own-shares/useIsSharing'
import { createPositionUpload } from './createPositionUpload'
import { useBackgroundLocationSharing } from './useBackgroundLocationSharing'
import { useLocationShareRate } from './useLocationShareRate'

interface Props {
  me: BackgroundLocationSharingService_me$key
}

/**
 * Tells the backend where the person is: now and then, and often while others follow them. A browser does so only while
 * it shares its position, since people may share theirs from a phone that is elsewhere.
 */
export default function BackgroundLocationSharingService(props: Props) {
  const me = useFragmentData(
    graphql`
      fragment BackgroundLocationSharingService_me on User {
        id
      }
    `,
    props.me,
  )
  const environment = useRelayEnvironment()
  const { getCurrentPosition } = useCurrentLocation()
  const isSharing = useIsSharing(me.id)
  useEndWithMeetup()
  const { updateRateMs, needsBackground } = useLocationShareRate(isSharing)
  const [upload] = useState(() => createPositionUpload(environment))
  /** Ignores failures, as the next position will tell the backend. */
  const tryToUpload = (coords: DevicePosition['coords']) => upload(coords).catch(() => {})
  const isPhoneUploading = useBackgroundLocationSharing(needsBackground, tryToUpload)

  const isPolling = useRef(false)
  const poll = async () => {
    if (isPolling.current) return
    isPolling.current = true
    const position = await getCurrentPosition(FRESH_POSITION_OPTIONS, { syncToBackend: false })
    if (position) await tryToUpload(position.coords)
    else if (isSharing) await endForbiddenShares(environment).catch(() => {})
    isPolling.current = false
  }
  return isPhoneUploading || (isPlainWeb && !isSharing) ? null : (
    <Poller key={updateRateMs} intervalTimeMs={updateRateMs} pollingFn={poll} />
  )
}
