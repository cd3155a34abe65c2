import type { HostActions_event$key } from '@/__generated__/HostActions_event.graphql'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { GuestActions } from './GuestActions'
import { HostActions } from './HostActions'
import styles from './MeetupDrawer.module.css'

/** The bar with buttons at the bottom of a meetup's page. It doesn't scroll away. */
export function MeetupDrawer({ event }: { event: HostActions_event$key }) {
  const { event: meetup, me } = useEventRenderer()
  const isHost = meetup.creator.id === me?.id
  return (
    <div className={styles.drawer}>
      <div className={styles.content}>{isHost ? <HostActions event={event} /> : <GuestActions />}</div>
    </div>
  )
}
