import { graphql } from 'react-relay'
import type { MrlPlaygroundMarker_playground$key } from '@/__generated__/MrlPlaygroundMarker_playground.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { MapMarkerZIndex } from '../../engine/markers/MapMarkerZIndex'
import { MapMarkerIcon } from './icon/MapMarkerIcon'
import { MarkerButton, type MarkerProps } from './MarkerButton'
import { MarkerCount } from './MarkerCount'

interface Props extends MarkerProps {
  playground: MrlPlaygroundMarker_playground$key
}

/** The marker of a playground. Once selected, it says how many creatures are left there. */
export function MrlPlaygroundMarker({ playground, ...marker }: Props) {
  const { t } = useTranslation()
  const { location, morletCount } = useFragmentData(
    graphql`
      fragment MrlPlaygroundMarker_playground on MRLNimbraSocial {
        morletCount
        location {
          latitude
          longitude
        }
      }
    `,
    playground,
  )
  return (
    <MarkerButton
      {...marker}
      name={t('MAP_MARKER_PLAYGROUND')}
      location={location}
      zIndex={MapMarkerZIndex.MRL_PLAYGROUND}
    >
      <MapMarkerIcon variant="mrlPlayground" isSelected={marker.selected} />
      {marker.selected && morletCount > 0 && <MarkerCount count={morletCount} />}
    </MarkerButton>
  )
}
