import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import { graphql } from 'react-relay'
import type { MrlRouteInfoCard_mapObject$key } from '@/__generated__/MrlRouteInfoCard_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { ROUTE_START_FLAG_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { TestListIds } from '@/ui/test-ids'
import { setImageUrlSize } from '../../../record/setImageUrlSize'
import { RouteGlyphIcon } from '../../markers/icon/RouteGlyphIcon'
import { ShareMapObjectButton } from '../../sharing/ShareMapObjectButton'
import { CardSurface } from '../parts/CardSurface'
import { DirectionsButton } from '../parts/DirectionsButton'
import { MapObjectListItem } from '../parts/MapObjectListItem'
import styles from './MrlRouteInfoCard.module.css'
import type { RouteDialog } from './RouteDialog'
import { RouteSummary } from './RouteSummary'

const MrlRouteDialog = lazyPart(() => import('./MrlRouteDialog'))

/** In px. Twice the displayed size, to be sharp on high-density screens. */
const IMAGE_SIZE = 124

interface Props {
  mapObject: MrlRouteInfoCard_mapObject$key
  /** A tap on the card, if it is in a list. */
  onCardClick?: () => void
}

/** A route of Morletta: how long it is, and where it begins. */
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
          ...MrlRouteDialog_mrlRoute
        }
        ...ShareMapObjectButton_mapObject
      }
    `,
    props.mapObject,
  )
  const { id, mrlRoute } = mapObject
  const { open, dialog } = useDialog(
    (name: RouteDialog, controls) =>
      mrlRoute && <MrlRouteDialog {...controls} name={name} open={open} mrlRoute={mrlRoute} />,
  )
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
                open('actions')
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
                  open('info')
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
      {dialog}
    </>
  )
}
