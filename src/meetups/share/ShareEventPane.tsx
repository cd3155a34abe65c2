import { graphql, useRelayEnvironment } from 'react-relay'
import type { EventRendererShareEventPane_event$key } from '@/__generated__/EventRendererShareEventPane_event.graphql'
import { SharePane } from '@/chat/share/lazySharePane'
import type { ShareRecipient } from '@/chat/share/ShareRecipient'
import { Visibility } from '@/clubs/roles/Visibility'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { useEventRenderer } from '../actions/EventRendererContext'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'
import { getShareSources } from './getShareSources'
import { ShareEventMutation } from './ShareEventMutation'
import { useOutsideShare } from './useOutsideShare'

/** Sends the meetup to a conversation, or shares its link outside the app. */
export function ShareEventPane({ isOpen, close, onDidDismiss }: MeetupDialogProps) {
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('EventRendererShareEventPane')
  const renderer = useEventRenderer()
  const { open, onDismissEventDetails, onShareComplete, shareEventRecipientSourceOverrides } = renderer
  const event = useFragmentData<EventRendererShareEventPane_event$key>(
    graphql`
      fragment EventRendererShareEventPane_event on Event {
        id
        name
        visibility
        club {
          id
        }
      }
    `,
    renderer.event,
  )
  const isPrivate = event.visibility === Visibility.PRIVATE
  const outsideShare = useOutsideShare({ ...event, isPrivate })

  const closePane = () => {
    close()
    open('webStore', 'JoinMeetupAfterCloseSharePane')
    onDismissEventDetails?.()
  }
  const send = async ({ channelId }: ShareRecipient) => {
    try {
      await ShareEventMutation.commit(environment, { channelIds: [channelId], eventId: event.id })
      return true
    } catch (error) {
      reportFailure('shareEvent', 'shareEvent', error)
      return false
    }
  }
  return (
    <SharePane
      {...outsideShare}
      isOpen={isOpen}
      close={closePane}
      onDidDismiss={onDidDismiss}
      sources={getShareSources(isPrivate, shareEventRecipientSourceOverrides)}
      clubIdsToFilterBy={isPrivate && event.club ? [event.club.id] : undefined}
      send={send}
      onSent={onShareComplete}
    />
  )
}
