import { useEffect } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { MessageListItemEvent_Query as Query } from '@/__generated__/MessageListItemEvent_Query.graphql'
import { isNotFound } from '@/core/graphql/isNotFound'
import { useTranslation } from '@/core/i18n/useTranslation'
import { markMeetupSeen } from '@/meetups/attendance/markMeetupSeen'
import { EventCard, EventDetailsProvider } from '@/meetups/card/lazyCards'
import { useMeetupUpdates } from '@/meetups/model/useMeetupUpdates'
import { useChat } from '../../core/ChatContext'
import { LazyCard } from '../LazyCard'
import { getMeetupEntryData } from './getMeetupEntryData'

interface Props {
  eventId: string
  /** Whether the message has a warning of its own. Behind that, the card shows without a second one. */
  isHiddenByMessage: boolean
  height: number
}

interface LoadedProps extends Pick<Props, 'isHiddenByMessage'> {
  event: NonNullable<Query['response']['event']>
  me: NonNullable<Query['response']['me']>
}

function LoadedMeetup({ event, me, isHiddenByMessage }: LoadedProps) {
  const environment = useRelayEnvironment()
  const chat = useChat()
  useMeetupUpdates(event.topicId)
  useEffect(() => () => markMeetupSeen(environment, event.id), [environment, event.id])
  return (
    <EventCard
      event={event}
      me={me}
      entryData={getMeetupEntryData(chat)}
      externallyControlIsHidden={isHiddenByMessage}
    />
  )
}

/** The card of a meetup. Its page is outside of what loads, so it stays open when the meetup is deleted. */
export default function SharedMeetup({ eventId, isHiddenByMessage, height }: Props) {
  const { t } = useTranslation()
  const gone = t('THIS_MEETUP_HAS_BEEN_DELETED')
  return (
    <EventDetailsProvider>
      <LazyCard<Query>
        query={graphql`
          query MessageListItemEvent_Query($eventId: ID!) {
            me {
              id
              ...EventCard_me
            }
            event(id: $eventId) {
              id
              topicId
              ...EventCard_event
            }
          }
        `}
        variables={{ eventId }}
        height={height}
        unavailable={gone}
        refusal={(_, failure) => (isNotFound(failure) ? gone : undefined)}
      >
        {({ me, event }) =>
          me && event && <LoadedMeetup event={event} me={me} isHiddenByMessage={isHiddenByMessage} />
        }
      </LazyCard>
    </EventDetailsProvider>
  )
}
