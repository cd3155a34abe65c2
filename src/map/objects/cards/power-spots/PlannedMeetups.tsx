import type { PlannedMeetup_event$key } from '@/__generated__/PlannedMeetup_event.graphql'
import type { PlannedMeetup_me$key } from '@/__generated__/PlannedMeetup_me.graphql'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { EventDetailsProvider } from '@/meetups/card/lazyCards'
import styles from './MeetupsForDropList.module.css'
import { PlannedMeetup } from './PlannedMeetup'

interface Props {
  meetups: readonly (PlannedMeetup_event$key & { readonly id: string })[]
  me: PlannedMeetup_me$key
  /** The person has left for a meetup's group, or for the conversation that they have shared a meetup in. */
  onLeave: () => void
}

/** The list of planned meetups. It is loaded again after everything that may have changed a meetup. */
export function PlannedMeetups({ meetups, me, onLeave }: Props) {
  const refresh = useRefresh()
  return (
    <EventDetailsProvider onClose={refresh} onLeave={onLeave}>
      <ul className={styles.list}>
        {meetups.map((meetup) => (
          <li key={meetup.id}>
            <PlannedMeetup event={meetup} me={me} onChange={refresh} onLeave={onLeave} />
          </li>
        ))}
      </ul>
    </EventDetailsProvider>
  )
}
