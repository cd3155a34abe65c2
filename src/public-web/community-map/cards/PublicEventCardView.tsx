import { graphql } from 'react-relay'
import type { PublicEventCardView_publicEvent$key } from '@/__generated__/PublicEventCardView_publicEvent.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { CardSurface } from '@/map/objects/cards/parts/CardSurface'
import { CommunityBadgeLabel } from '@/ui/badges/CommunityBadgeLabel'
import { UIText } from '@/ui/text/UIText'
import { formatMoment } from '../../formatMoment'
import { getHostRole } from '../getHostRole'
import styles from './PublicEventCardView.module.css'
import { RsvpButton } from './RsvpButton'

const HOSTED_BY = {
  COMMUNITY_LEADER: 'HOSTED_BY_COMMUNITY_LEADER',
  MRL_COMMUNITY_AMBASSADOR: 'HOSTED_BY_COMMUNITY_AMBASSADOR',
} as const

interface Props {
  publicEvent: PublicEventCardView_publicEvent$key
  /** Leads to the meetup in the app. */
  appLink: string
}

export function PublicEventCardView({ appLink, ...props }: Props) {
  const { t } = useTranslation()
  const { name, eventTime, eventEndTime, clubName, place, badgeGrants } = useFragmentData(
    graphql`
      fragment PublicEventCardView_publicEvent on PublicEvent {
        name
        eventTime
        eventEndTime
        clubName
        place {
          name
        }
        badgeGrants
      }
    `,
    props.publicEvent,
  )
  const role = getHostRole(badgeGrants)
  return (
    <CardSurface className={styles.card}>
      {clubName && (
        <UIText variant="subtitle2" weight="bold" color="medium">
          {clubName}
        </UIText>
      )}
      <UIText variant="h4" weight="bold" color="dark">
        {name}
      </UIText>
      {place?.name && (
        <UIText variant="subtitle1" weight="medium" color="dark">
          {place.name}
        </UIText>
      )}
      <UIText variant="subtitle1" color="dark">
        {t('START_DATE_AND_TIME', formatMoment(eventTime))}
      </UIText>
      {eventEndTime && (
        <UIText variant="subtitle1" color="dark">
          {t('END_DATE_AND_TIME', formatMoment(eventEndTime))}
        </UIText>
      )}
      {role && <CommunityBadgeLabel alias={role} text={t(HOSTED_BY[role])} spacerWidth={5} />}
      <RsvpButton appLink={appLink} />
    </CardSurface>
  )
}
