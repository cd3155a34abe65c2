import { graphql } from 'react-relay'
import type { PublicEventDetails_event$key } from '@/__generated__/PublicEventDetails_event.graphql'
import { toLatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { TimeMs } from '@/core/time/TimeMs'
import { DetailRow } from '@/meetups/details/header/DetailRow'
import { MeetupMap } from '@/meetups/details/header/MeetupMap'
import { WhenAndWhere } from '@/meetups/details/place/WhenAndWhere'
import { RewardsNote } from '@/meetups/details/RewardsNote'
import { getEventTimeRange } from '@/meetups/model/formatMeetupTimes'
import { LOCATION_PIN_SVG } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIText } from '@/ui/text/UIText'
import { formatMoment } from '../formatMoment'
import { EventEndedBanner } from '../frame/EventEndedBanner'
import { isPublicDesktop } from '../get-the-app/isPublicDesktop'
import { MeetupOptions } from '../report/MeetupOptions'
import styles from './PublicEventDetails.module.css'

interface Props {
  event: PublicEventDetails_event$key
  eventHasEnded: boolean
  onDownloadQuillmarClick: () => void
}

/** What people without an account learn of a meetup. */
export function PublicEventDetails({ eventHasEnded, onDownloadQuillmarClick, ...props }: Props) {
  const { t } = useTranslation()
  const event = useFragmentData(
    graphql`
      fragment PublicEventDetails_event on PublicEvent {
        id
        name
        details
        clubName
        clubId
        clubAvatarUrl
        isPasscodeRewardEligible
        place {
          name
          formattedAddress
        }
        mapObjectLocation {
          latitude
          longitude
        }
        eventTime
        eventEndTime
        address
      }
    `,
    props.event,
  )
  const { name, details, clubId, clubName, clubAvatarUrl, place, address, eventTime, eventEndTime } = event
  const { latitude, longitude } = event.mapObjectLocation ?? {}
  const hasPlace = typeof latitude === 'number' && typeof longitude === 'number'
  // The backend sends 0 for a place that it does not know, but 0 can also be a real coordinate.
  const knownPlace = toLatLng(event.mapObjectLocation)
  const color = eventHasEnded ? 'slate-500' : 'dark'
  // "10:00 AM - 6:00 PM" would hide the days in between.
  const takesDays = eventEndTime && parseTimestampMs(eventEndTime) - parseTimestampMs(eventTime) >= TimeMs.DAY
  return (
    <article className={isPublicDesktop ? styles.desktop : undefined}>
      {eventHasEnded && <EventEndedBanner onDownloadQuillmarClick={onDownloadQuillmarClick} />}
      {event.isPasscodeRewardEligible && !eventHasEnded && (
        <div className={styles.rewards}>
          <RewardsNote />
        </div>
      )}
      {hasPlace && (
        <div className={styles.map}>
          <MeetupMap place={{ lat: latitude, lng: longitude }}>
            <UIImage src={LOCATION_PIN_SVG} width={32} />
          </MeetupMap>
        </div>
      )}
      <div className={styles.main}>
        <div>
          <MeetupOptions meetup={{ id: event.id, name, clubId: clubId ?? '' }} color={color} />
          <h1>
            <UIText variant="h2" weight="bold" color={color}>
              {name}
            </UIText>
          </h1>
        </div>
        {details && (
          <UIText color={color} className={styles.details}>
            {details}
          </UIText>
        )}
        <WhenAndWhere
          when={[
            t('START_DATE_AND_TIME', formatMoment(eventTime)),
            takesDays ? t('END_DATE_AND_TIME', formatMoment(eventEndTime)) : getEventTimeRange(event),
          ]}
          where={
            knownPlace && [
              place?.name || place?.formattedAddress || address || '',
              `${knownPlace.lat.toFixed(4)}, ${knownPlace.lng.toFixed(4)}`,
            ]
          }
          point={knownPlace}
        />
        {clubName && (
          <div className={styles.group}>
            <DetailRow
              avatar={
                <UIAvatar name={clubName} avatarUrl={clubAvatarUrl} size={32} avatarStyle="roundedSquare" />
              }
              label={t('GROUP')}
            >
              {clubName}
            </DetailRow>
          </div>
        )}
      </div>
    </article>
  )
}
