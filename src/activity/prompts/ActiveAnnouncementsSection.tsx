import { graphql } from 'react-relay'
import type { ActiveAnnouncementsSection_announcements$key } from '@/__generated__/ActiveAnnouncementsSection_announcements.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { TimeMs } from '@/core/time/TimeMs'
import { useBackgroundLocation } from '@/location/background/BackgroundLocationContext'
import { usePushNotifications } from '@/notifications/push/PushNotificationContext'
import { CardCarousel } from '@/ui/steps/CardCarousel'
import { ActivitySectionRoot } from '../frame/ActivitySectionRoot'
import { AnnouncementCard } from './AnnouncementCard'
import { EnableBackgroundLocationPrompt } from './EnableBackgroundLocationPrompt'
import { EnableNotificationsPrompt } from './EnableNotificationsPrompt'
import { usePromptDecline } from './usePromptDecline'

const CAROUSEL_OPTIONS = { advanceAfterMs: 5 * TimeMs.SECOND }

interface Props {
  announcements: ActiveAnnouncementsSection_announcements$key
}

/** The channel's announcements, and prompts for permissions that the app doesn't have yet. */
export function ActiveAnnouncementsSection(props: Props) {
  const announcements = useFragmentData(
    graphql`
      fragment ActiveAnnouncementsSection_announcements on RealityChannelSourceAnnouncement
      @relay(plural: true) {
        id
        ...AnnouncementCard_announcement
      }
    `,
    props.announcements,
  )
  const { hasNotificationPermission } = usePushNotifications()
  const { permissionState } = useBackgroundLocation()
  const [mayAskForNotifications, declineNotifications] = usePromptDecline('seenPushNotificationsPrompt')
  const [mayAskForLocation, declineLocation] = usePromptDecline('seenBackgroundLocationPrompt')

  const cards = announcements.map((announcement) => (
    <AnnouncementCard key={announcement.id} announcement={announcement} />
  ))
  if (!hasNotificationPermission && mayAskForNotifications) {
    cards.push(
      <EnableNotificationsPrompt
        key="notifications"
        justifyContent="center"
        onDecline={declineNotifications}
      />,
    )
  }
  if (permissionState !== 'granted' && mayAskForLocation) {
    cards.push(
      <EnableBackgroundLocationPrompt key="location" justifyContent="center" onDecline={declineLocation} />,
    )
  }
  if (!cards.length) return null
  return (
    <ActivitySectionRoot hasHorizontalScroll>
      <CardCarousel key={cards.map(({ key }) => key).join()} carouselOptions={CAROUSEL_OPTIONS}>
        {cards}
      </CardCarousel>
    </ActivitySectionRoot>
  )
}
