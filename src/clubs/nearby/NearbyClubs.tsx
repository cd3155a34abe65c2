import { sortBy } from 'es-toolkit'
import { graphql } from 'react-relay'
import type { NearbyClubs_query$data, NearbyClubs_query$key } from '@/__generated__/NearbyClubs_query.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { compareNames } from '@/core/i18n/compareNames'
import { useTranslation } from '@/core/i18n/useTranslation'
import { toCapitals } from '@/core/text/toCapitals'
import type { DevicePosition } from '@/location/position/CurrentLocationContext'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { UIText } from '@/ui/text/UIText'
import ClubCard from '../card/ClubCard'
import { getClubDistanceKm } from '../card/getClubDistanceKm'
import styles from './NearbyClubs.module.css'

interface Props {
  query: NearbyClubs_query$key
  /** The cards are in the order of their distance from here, also while the person walks on. */
  position: DevicePosition | undefined
  currentUserId: string
  close?: () => void
  onDidJoin: () => void
}

/** The official clubs of the games, and the clubs near the person. */
export function NearbyClubs({ position, currentUserId, close, onDidJoin, ...props }: Props) {
  const { t } = useTranslation()
  const { officialClubs, clubsInLatLngBounds } = useFragmentData(
    graphql`
      fragment NearbyClubs_query on Query
      @argumentDefinitions(latLngBounds: { type: "LatLngBoundsInput!" }) {
        officialClubs {
          id
          name
          location
          ...ClubCard_club
        }
        clubsInLatLngBounds(input: $latLngBounds) {
          id
          name
          location
          ...ClubCard_club
        }
      }
    `,
    props.query,
  )
  const officialIds = officialClubs.map(({ id }) => id)
  const nearbyClubs = clubsInLatLngBounds.filter(({ id }) => !officialIds.includes(id))

  const renderClubs = (title: string, clubs: NearbyClubs_query$data['officialClubs']) =>
    clubs.length > 0 && (
      <section className={styles.section}>
        <h2>
          <UIText variant="h4" weight="bold" color="medium">
            {toCapitals(title)}
          </UIText>
        </h2>
        {sortBy(
          [...clubs].sort((first, second) => compareNames(first.name, second.name)),
          // Clubs without a location come last.
          [(club) => getClubDistanceKm(club, position) ?? Number.POSITIVE_INFINITY],
        ).map((club) => (
          <UIErrorBoundarySilent key={club.id}>
            <ClubCard
              club={club}
              currentUserId={currentUserId}
              onDidJoin={onDidJoin}
              onDidRouteToClub={close}
            />
          </UIErrorBoundarySilent>
        ))}
      </section>
    )

  return (
    <div className={styles.lists}>
      {nearbyClubs.length === 0 && (
        <p className={styles.note}>
          <UIText color="medium">
            {t(position ? 'NO_NEARBY_COMMUNITIES' : 'SORRY_WE_CANT_FIND_YOUR_LOCATION')}
          </UIText>
          {!position && <UIText color="medium">{t('PLEASE_MAKE_SURE_YOU_HAVE_ENABLED_LOCATION')}</UIText>}
          {officialClubs.length > 0 && <UIText color="medium">{t('CHECK_OUT_OFFICIAL_COMMUNITIES')}</UIText>}
        </p>
      )}
      {renderClubs(t('OFFICIAL_COMMUNITIES'), officialClubs)}
      {renderClubs(t('NEARBY_COMMUNITIES'), nearbyClubs)}
    </div>
  )
}
