import { graphql } from 'react-relay'
import type { MrlPowerspotMarker_powerspot$key } from '@/__generated__/MrlPowerspotMarker_powerspot.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { RefreshAt } from '@/core/time/RefreshAt'
import { useRerender } from '@/core/time/useRerender'
import { getPowerspotBattle } from '@/raids/rules/getPowerspotBattle'
import { isThvBattle } from '@/raids/rules/maxBattles'
import { usePictureFailure } from '@/ui/images/usePictureFailure'
import { MapMarkerZIndex } from '../../../engine/markers/MapMarkerZIndex'
import { MapMarkerIcon } from '../icon/MapMarkerIcon'
import { MarkerButton, type MarkerProps } from '../MarkerButton'
import { MarkerCount } from '../MarkerCount'
import { BattlePicture } from './BattlePicture'

interface Props extends MarkerProps {
  powerspot: MrlPowerspotMarker_powerspot$key
}

/** The marker of a power spot: its boss while people can fight it, and how many will meet there. */
export function MrlPowerspotMarker({ powerspot, ...marker }: Props) {
  const { t } = useTranslation()
  const rerender = useRerender()
  const spot = useFragmentData(
    graphql`
      fragment MrlPowerspotMarker_powerspot on MRLPowerspot {
        ...getPowerspotBattle_powerspot @relay(mask: false)
        upcomingEventCount
        location {
          latitude
          longitude
        }
        eventRsvpCount {
          goingCount
        }
      }
    `,
    powerspot,
  )
  const { battle, isOpen, changesAt } = getPowerspotBattle(spot)
  const [hasPictureFailed, failPicture] = usePictureFailure(battle?.bossImageUrl)
  const goingCount = spot.eventRsvpCount?.goingCount ?? 0
  const level = isOpen ? MapMarkerZIndex.MRL_POWERSPOT : MapMarkerZIndex.MRL_BASE_POWERSPOT
  const kind = isThvBattle(battle?.rating) ? 'thvBattle' : 'ormBattle'
  return (
    <MarkerButton
      {...marker}
      name={t(isOpen ? 'MAP_MARKER_POWERSPOT_BATTLE' : 'MAP_MARKER_POWERSPOT')}
      location={spot.location}
      zIndex={spot.upcomingEventCount > 0 ? MapMarkerZIndex.MRL_POWERSPOT_WITH_MEETUPS : level}
    >
      {isOpen && battle?.bossImageUrl && !hasPictureFailed ? (
        <BattlePicture
          look={kind}
          src={battle.bossImageUrl}
          size={26}
          isSelected={marker.selected}
          onError={failPicture}
        />
      ) : (
        <MapMarkerIcon variant={battle ? kind : 'powerspot'} isSelected={marker.selected} />
      )}
      {goingCount > 0 && <MarkerCount count={goingCount} />}
      {changesAt && <RefreshAt key={changesAt} refreshAt={changesAt} onFinished={rerender} />}
    </MarkerButton>
  )
}
