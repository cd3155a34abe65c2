import { graphql } from 'react-relay'
import type { MapObjectPreviewCardQR_Query } from '@/__generated__/MapObjectPreviewCardQR_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { TestIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import { CardSurface } from '../parts/CardSurface'
import { MapObjectPreviewCardRenderer } from './MapObjectPreviewCardRenderer'
import { MapObjectPreviewCardSkeleton } from './MapObjectPreviewCardSkeleton'

function Sorry() {
  const { t } = useTranslation()
  return (
    <CardSurface>
      <UIText color="dark">{t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}</UIText>
    </CardSurface>
  )
}

/** Asks anew about the selected thing on the map, and shows what is known of it until the answer comes. */
export function MapObjectPreviewCardQR({ mapObjectId }: { mapObjectId: string }) {
  const { t } = useTranslation()
  return (
    <section aria-label={t('SELECTED')} data-test-id={TestIds.MapObjectPreviewCardId}>
      <QueryView<MapObjectPreviewCardQR_Query>
        query={graphql`
          query MapObjectPreviewCardQR_Query($mapObjectIds: [ID!]!) {
            me {
              ...MapObjectPreviewCardRenderer_me
            }
            mapObjectsById(ids: $mapObjectIds) {
              ...MapObjectPreviewCardRenderer_mapObject
            }
          }
        `}
        variables={{ mapObjectIds: [mapObjectId] }}
        fetchPolicy="store-and-network"
        force
        loading={<MapObjectPreviewCardSkeleton mapObjectId={mapObjectId} />}
        failure={() => <Sorry />}
      >
        {({ mapObjectsById: [mapObject], me }) =>
          mapObject && me ? <MapObjectPreviewCardRenderer mapObject={mapObject} me={me} /> : <Sorry />
        }
      </QueryView>
    </section>
  )
}
