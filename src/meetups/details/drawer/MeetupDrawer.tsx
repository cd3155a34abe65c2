import { graphql } from 'react-relay'
import type { MeetupDrawer_event$key } from '@/__generated__/MeetupDrawer_event.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { GuestActions } from './GuestActions'
import { HostActions } from './HostActions'
import styles from './MeetupDrawer.module.css'

/** What can be done at the meetup, always at hand. */
export function MeetupDrawer(props: { event: MeetupDrawer_event$key }) {
  const event = useFragmentData(
    graphql`
      fragment MeetupDrawer_event on Event {
        ...GuestActions_event
        ...HostActions_event
      }
    `,
    props.event,
  )
  const { event: meetup, me } = useEventRenderer()
  const isHost = meetup.creator.id === me?.id
  return (
    <div className={styles.drawer}>
      <div className={styles.content}>
        {isHost ? <HostActions event={event} /> : <GuestActions event={event} />}
      </div>
    </div>
  )
}
