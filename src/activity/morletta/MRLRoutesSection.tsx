import { sortBy } from 'es-toolkit'
import { graphql } from 'react-relay'
import type { MRLRoutesSection_mapObjects$key } from '@/__generated__/MRLRoutesSection_mapObjects.graphql'
import type { Location } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useCurrentPosition } from '@/location/position/CurrentLocationContext'
import { getKilometersAway } from './getKilometersAway'
import { MrlRouteInfoCard } from './lazyCards'
import { MapCardSection } from './MapCardSection'

const CARDS = 8

interface Props {
  /** Anything that isn't a route is left out. */
  mapObjects: MRLRoutesSection_mapObjects$key
  showOnMap: (mapObjectId: string, location: Location | null | undefined) => void
  showAllOnMap: () => void
}

/** The routes that begin around the person, the nearest first. */
export function MRLRoutesSection({ showOnMap, showAllOnMap, ...props }: Props) {
  const { t } = useTranslation()
  const here = useCurrentPosition()?.coords
  const mapObjects = useFragmentData(
    graphql`
      fragment MRLRoutesSection_mapObjects on MapObject @relay(plural: true) {
        id
        mrlRoute {
          startPoi {
            location {
              latitude
              longitude
            }
          }
        }
        ...MrlRouteInfoCard_mapObject
      }
    `,
    props.mapObjects,
  )
  const routes = sortBy(
    mapObjects.filter(({ mrlRoute }) => mrlRoute),
    [({ mrlRoute }) => getKilometersAway(mrlRoute?.startPoi.location, here)],
  ).slice(0, CARDS)
  return (
    <MapCardSection
      title={t('NEARBY_ROUTES')}
      emptyText={t('NO_ROUTES')}
      onClickViewAll={showAllOnMap}
      dataTestId="RoutesContainerId"
    >
      {routes.map((route) => (
        <MrlRouteInfoCard
          key={route.id}
          mapObject={route}
          onCardClick={() => showOnMap(route.id, route.mrlRoute?.startPoi.location)}
        />
      ))}
    </MapCardSection>
  )
}
