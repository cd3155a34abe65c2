import { graphql } from 'react-relay'
import type { ClubMarker_club$key } from '@/__generated__/ClubMarker_club.graphql'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getClubCommunityRoles } from '@/ui/badges/communityRoles'
import { TestListIds } from '@/ui/test-ids'
import { MapMarkerZIndex } from '../../engine/markers/MapMarkerZIndex'
import { getMarkerBadge } from './getMarkerBadge'
import { MapMarkerIcon } from './icon/MapMarkerIcon'
import { MarkerButton, type MarkerProps } from './MarkerButton'

export function ClubMarker({ club, ...marker }: MarkerProps & { club: ClubMarker_club$key }) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { mapObjectLocation, badgeGrants } = useFragmentData(
    graphql`
      fragment ClubMarker_club on Club {
        badgeGrants
        mapObjectLocation {
          latitude
          longitude
        }
      }
    `,
    club,
  )
  return (
    <MarkerButton
      {...marker}
      name={t('MAP_MARKER_GROUP')}
      location={mapObjectLocation}
      zIndex={MapMarkerZIndex.CLUB}
      dataTestListId={TestListIds.MapClubMarkerTestId}
    >
      <MapMarkerIcon
        variant="group"
        isSelected={marker.selected}
        alias={getMarkerBadge(getClubCommunityRoles(hasFeatureFlag, badgeGrants))}
      />
    </MarkerButton>
  )
}
