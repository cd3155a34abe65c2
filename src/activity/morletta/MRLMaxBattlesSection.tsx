import { graphql } from 'react-relay'
import type { MRLMaxBattlesSection_mapObjects$key } from '@/__generated__/MRLMaxBattlesSection_mapObjects.graphql'
import type { MRLMaxBattlesSection_me$key } from '@/__generated__/MRLMaxBattlesSection_me.graphql'
import type { Location } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useCurrentPosition } from '@/location/position/CurrentLocationContext'
import { chooseMaxBattles } from './chooseMaxBattles'
import { MrlPowerspotCard } from './lazyCards'
import { MapCardSection } from './MapCardSection'

interface Props {
  me: MRLMaxBattlesSection_me$key
  /** Anything that isn't a power spot is left out. */
  mapObjects: MRLMaxBattlesSection_mapObjects$key
  showOnMap: (mapObjectId: string, location: Location | null | undefined) => void
}

/** The battles at power spots around the person. */
export function MRLMaxBattlesSection({ showOnMap, ...props }: Props) {
  const { t } = useTranslation()
  const here = useCurrentPosition()?.coords
  const mapObjects = useFragmentData(
    graphql`
      fragment MRLMaxBattlesSection_mapObjects on MapObject @relay(plural: true) {
        id
        mrlPowerspot {
          upcomingEventCount
          maxBattle {
            rating
          }
          location {
            latitude
            longitude
          }
        }
        ...MrlPowerspotCard_mapObject
      }
    `,
    props.mapObjects,
  )
  const me = useFragmentData(
    graphql`
      fragment MRLMaxBattlesSection_me on User {
        ...MrlPowerspotCard_me
      }
    `,
    props.me,
  )
  return (
    <MapCardSection title={t('MAX_BATTLES')} emptyText={t('NO_MAX_BATTLES')}>
      {chooseMaxBattles(mapObjects, here).map((spot) => (
        <MrlPowerspotCard
          key={spot.id}
          me={me}
          mapObject={spot}
          onCardClick={() => showOnMap(spot.id, spot.mrlPowerspot?.location)}
        />
      ))}
    </MapCardSection>
  )
}
