import { graphql } from 'react-relay'
import type { LiveEventListItem_quillmarLiveEvent$key } from '@/__generated__/LiveEventListItem_quillmarLiveEvent.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { Trans } from '@/core/i18n/Trans'
import { GAMES } from '@/core/tables/games'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { useClock } from '@/core/time/useClock'
import { UIImage } from '@/ui/images/UIImage'
import { ListItem } from './ListItem'
import styles from './LiveEventListItem.module.css'
import { QuillmarLiveEventCard } from './QuillmarLiveEventCard'

/** A game's live event in a list. One that has ended but is still in the backend's list shows as upcoming. */
export function LiveEventListItem(props: { quillmarLiveEvent: LiveEventListItem_quillmarLiveEvent$key }) {
  const liveEvent = useFragmentData(
    graphql`
      fragment LiveEventListItem_quillmarLiveEvent on QuillmarLiveEvent {
        game
        startTimestamp
        endTimestamp
        ...QuillmarLiveEventCard_quillmarLiveEvent
      }
    `,
    props.quillmarLiveEvent,
  )
  const { game, startTimestamp, endTimestamp } = liveEvent
  const isOngoing = useClock(
    (now) => toDeviceTime(startTimestamp ?? '') < now && toDeviceTime(endTimestamp ?? '') > now,
  )
  const { gameName, logoUrl } = GAMES[game] ?? {}
  return (
    <ListItem
      picture={logoUrl ? <UIImage src={logoUrl} className={styles.logo} /> : <span />}
      news={
        <Trans
          i18nKey={isOngoing ? 'HAS_AN_ONGOING_EVENT' : 'HAS_AN_UPCOMING_EVENT'}
          values={{ game: gameName ?? game }}
          components={{ BOLD: <b /> }}
        />
      }
    >
      <QuillmarLiveEventCard quillmarLiveEvent={liveEvent} />
    </ListItem>
  )
}
