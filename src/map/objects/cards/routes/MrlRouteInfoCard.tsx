import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import { useState } from 'react'
import { graphql } from 'react-relay'
import type { MrlRouteInfoCard_mapObject$key } from '@/__generated__/MrlRouteInfoCard_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { RouteGlyphIcon } from '@/map/objects/markers/icon/RouteGlyphIcon'
import { ShareMapObjectButton } from '@/map/objects/sharing/ShareMapObjectButton'
import { setImageUrlSize } from '@/map/record/setImageUrlSize'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogErrorBoundary } from '@/ui/dialogs/DialogErrorBoundary'
import { ROUTE_START_FLAG_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { TestListIds } from '@/ui/test-ids'
import { CardSurface } from '../parts/CardSurface'
import { DirectionsButton } from '../parts/DirectionsButton'
import { MapObjectListItem } from '../parts/MapObjectListItem'
import styles from './MrlRouteInfoCard.module.css'
import type { RouteDialog } from './RouteDialog'
import { RouteSummary } from './RouteSummary'

const MrlRouteDialogs = lazyPart(() => import('./MrlRouteDialogs'))

/** In px: sharp on a phone. */
const IMAGE_SIZE = 124

interface Props {
  mapObject: MrlRouteInfoCard_mapObject$key
  /** A tap on the card, where the card stands in a list. */
  onCardClick?: () => void
}

/** A route of the creature game: how long it is, and where it begins. */
export function MrlRouteInfoCard({ onCardClick, ...props }: Props) {
  const { t } = useTranslation()
  const mapObject = useFragmentData(
    graphql`
      fragment MrlRouteInfoCard_mapObject on MapObject {
        id
        mrlRoute {
          name
          startPoi {
            imageUrl
            location {
              latitude
              longitude
            }
          }
          ...RouteSummary_mrlRoute
          ...MrlRouteDialogs_mrlRoute
        }
        ...ShareMapObjectButton_mapObject
      }
    `,
    props.mapObject,
  )
  /** Their code comes with the first one that is opened. */
  const [dialog, setDialog] = useState<RouteDialog>()
  const { id, mrlRoute } = mapObject
  if (!mrlRoute) return null
  const { name, startPoi } = mrlRoute
  return (
    <>
      <CardSurface onClick={onCardClick}>
        <MapObjectListItem
          title={name}
          imageUrl={startPoi.imageUrl && setImageUrlSize(startPoi.imageUrl, IMAGE_SIZE)}
          fallback={
            <span className={styles.glyph}>
              <RouteGlyphIcon width={30} height={30} />
            </span>
          }
          detailImage={
            <span className={styles.flag}>
              <UIImage src={{ ...ROUTE_START_FLAG_IMAGE, width: 16, height: 16 }} />
            </span>
          }
          onTitleClick={onCardClick}
          action={
            <UIIconButton
              icon={ellipsis}
              size={16}
              color="dark"
              aria-label={t('MORE_OPTIONS')}
              dataTestListId={TestListIds.ReportRouteBtnId}
              onClick={(event) => {
                event.stopPropagation()
                setDialog('actions')
              }}
            />
          }
          buttons={
            <>
              <UIButton
                fill="outline"
                className={styles.info}
                dataTestListId={TestListIds.RouteInfoBtnId}
                onClick={(event) => {
                  event.stopPropagation()
                  setDialog('info')
                }}
              >
                {t('ROUTE_INFO')}
              </UIButton>
              <ShareMapObjectButton mapObject={mapObject} />
              <DirectionsButton
                location={startPoi.location}
                mapObjectId={id}
                dataTestListId={TestListIds.RouteDirectionsBtnId}
              />
            </>
          }
        >
          <RouteSummary mrlRoute={mrlRoute} />
        </MapObjectListItem>
      </CardSurface>
      {dialog && (
        <DialogErrorBoundary forget={() => setDialog(undefined)}>
          <MrlRouteDialogs mrlRoute={mrlRoute} dialog={dialog} setDialog={setDialog} />
        </DialogErrorBoundary>
      )}
    </>
  )
}
