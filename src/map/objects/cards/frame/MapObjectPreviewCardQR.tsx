import { graphql } from 'react-relay'
import type { MapObjectPreviewCardQR_Query } from '@/__generated__/MapObjectPreviewCardQR_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { TestIds } from '@/ui/test-ids'
import { useMapPage } from '../../../MapPageContext'
import { CardSurface } from '../parts/CardSurface'
import { CardFailure } from './CardFailure'
import styles from './MapObjectPreviewCardQR.module.css'
import { MapObjectPreviewCardRenderer } from './MapObjectPreviewCardRenderer'
import { MapObjectPreviewCardSkeleton } from './MapObjectPreviewCardSkeleton'

interface Props {
  mapObjectId: string
  /** Whether this is the current card of a carousel. Each time it becomes that, its data is loaded again. */
  isSelected?: boolean
}

/** Loads the latest data of a map object, and shows the cached data until the response arrives. */
export function MapObjectPreviewCardQR({ mapObjectId, isSelected = true }: Props) {
  const { t } = useTranslation()
  const { resetMapSelection } = useMapPage()
  const failure = <CardFailure isSelected={isSelected} />
  return (
    <section
      aria-label={isSelected ? t('SELECTED') : undefined}
      tabIndex={-1}
      className={styles.frame}
      data-test-id={isSelected ? TestIds.MapObjectPreviewCardId : undefined}
    >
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
        failure={() => failure}
      >
        {({ mapObjectsById: [mapObject], me }) => {
          if (!me) return failure
          // A link or a notification may lead to something that has since been removed.
          if (!mapObject)
            return (
              <CardSurface>
                <ErrorPanel
                  isSmall
                  errorMessage={t('SORRY_THIS_ITEM_IS_NO_LONGER_AVAILABLE')}
                  close={resetMapSelection}
                />
              </CardSurface>
            )
          return (
            <UIErrorBoundary
              renderError={(clearError) => <CardFailure isSelected={isSelected} clearError={clearError} />}
            >
              <MapObjectPreviewCardRenderer mapObject={mapObject} me={me} isSelected={isSelected} />
            </UIErrorBoundary>
          )
        }}
      </QueryView>
    </section>
  )
}
