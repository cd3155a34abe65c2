import { graphql } from 'react-relay'
import type { EventCard_event$key } from '@/__generated__/EventCard_event.graphql'
import type { EventCard_me$key } from '@/__generated__/EventCard_me.graphql'
import type { EventListItem_event$key } from '@/__generated__/EventListItem_event.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { Trans } from '@/core/i18n/Trans'
import { RelativeTimestamp } from '@/core/time/RelativeTimestamp'
import { UserCommunityBadge } from '@/ui/badges/UserCommunityBadge'
import { UIAvatarIndicator } from '@/ui/people/UIAvatarIndicator'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { UIText } from '@/ui/text/UIText'
import { ActivityCenterEventCard } from './ActivityCenterEventCard'
import styles from './EventListItem.module.css'
import { ListItem } from './ListItem'

interface Props {
  event: EventListItem_event$key
  /** The same meetup, with its guests once they have loaded. */
  card: EventCard_event$key
  isDoneLoadingEventMembership: boolean
  me: EventCard_me$key
  entryPoint: string
}

/** A meetup's card below a line that says who created it. */
export function EventListItem({ card, me, entryPoint, isDoneLoadingEventMembership, ...props }: Props) {
  const { creator, createdAt, club } = useFragmentData(
    graphql`
      fragment EventListItem_event on Event {
        creator {
          id
          username
          displayName
          avatarUrl
          badges {
            badgeType
            alias
          }
        }
        createdAt
        club {
          id
          game
        }
      }
    `,
    props.event,
  )
  const name = creator.displayName || creator.username || ''
  return (
    <ListItem
      picture={
        <UIAvatarIndicator
          size={40}
          placement="top-left"
          renderIndicator={() => (
            <UserCommunityBadge badges={creator.badges} game={club?.game} size="normal" />
          )}
        >
          <UserAvatar userId={creator.id} avatarUrl={creator.avatarUrl} name={name} size={40} />
        </UIAvatarIndicator>
      }
      news={
        <>
          <Trans
            i18nKey="CREATED_A_MEETUP"
            values={{ displayName: name }}
            components={{ DISPLAYNAME: <b /> }}
          />{' '}
          <UIText variant="body2" color="medium" className={styles.time}>
            <RelativeTimestamp time={createdAt} />
          </UIText>
        </>
      }
    >
      <ActivityCenterEventCard
        event={card}
        me={me}
        entryPoint={entryPoint}
        isDoneLoadingEventMembership={isDoneLoadingEventMembership}
      />
    </ListItem>
  )
}
