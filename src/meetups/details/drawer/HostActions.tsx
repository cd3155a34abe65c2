import { graphql } from 'react-relay'
import type { HostActions_event$key } from '@/__generated__/HostActions_event.graphql'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useClock } from '@/core/time/useClock'
import { useRunningShares } from '@/location/sharing/useRunningShares'
import { useToast } from '@/ui/toasts/ToastContext'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { RsvpButton } from '../../actions/RsvpButton'
import { hasMeetupStarted, isMeetupOver } from '../../model/meetupTimes'
import { RsvpStatus } from '../../model/RsvpStatus'
import { CodeButton } from './CodeButton'
import { ShareLocationButton } from './ShareLocationButton'

/** The buttons for the host: the scanner, and during the meetup one to share their live location. */
export function HostActions(props: { event: HostActions_event$key }) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { showFeedbackToast } = useToast()
  const { hostLocationSharingSession: session } = useFragmentData(
    graphql`
      fragment HostActions_event on Event {
        hostLocationSharingSession {
          expiresAt
          isStopped
          user {
            id
          }
        }
      }
    `,
    props.event,
  )
  const { event, me, open } = useEventRenderer()
  const [share] = useRunningShares([session])
  const isOn = useClock((now) => hasMeetupStarted(event, now) && !isMeetupOver(event, now))
  const isCheckedIn = event.rsvpStatus === RsvpStatus.CHECKED_IN
  const isSharing = share !== undefined && share.user.id === me?.id
  // A share may last longer than the meetup, and guests would see the host go home.
  const canShareLocation =
    (isOn || isSharing) && isCheckedIn && hasFeatureFlag(FeatureFlag.EVENT_LOCATION_SHARE)

  const scan = () => {
    if (isCheckedIn) return open('scanner')
    const text = event.location
      ? 'HOST_MUST_CHECK_IN_TO_MEETUP_BEFORE_SCANNING_ATTENDEE_QR_CODE'
      : 'CHECK_IN_NEEDS_LOCATION'
    showFeedbackToast(t(text), 'none', undefined, true)
  }
  return (
    <>
      <CodeButton text={t('SCAN_CODE')} isDimmed={!isCheckedIn} onClick={scan} />
      {canShareLocation ? <ShareLocationButton isSharing={isSharing} /> : <RsvpButton />}
    </>
  )
}
