import { graphql } from 'react-relay'
import type { MrlRouteMarker_mrlRoute$key } from '@/__generated__/MrlRouteMarker_mrlRoute.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '@/ui/classNames'
import { TestListIds } from '@/ui/test-ids'
import { MapMarkerZIndex } from '../../../engine/markers/MapMarkerZIndex'
import { useMapFilters } from '../../../filters/MapFilterContext'
import { MapFilterType } from '../../../filters/MapFilterType'
import { MapMarkerIcon } from '../icon/MapMarkerIcon'
import { MarkerButton, type MarkerProps } from '../MarkerButton'
import { MarkerCount } from '../MarkerCount'
import styles from './MrlRouteMarker.module.css'
import { RouteFlagIcon } from './RouteFlagIcon'
import { RouteMarkerImage } from './RouteMarkerImage'

/** The props of a route marker apart from the route. */
export interface RouteMarkerProps extends MarkerProps {
  isVisible?: boolean
  /** How many map objects it stands for. */
  groupedCount?: number
}

interface Props extends RouteMarkerProps {
  mrlRoute: MrlRouteMarker_mrlRoute$key
  /** Marks the last stop instead of the first. */
  isEndpoint?: boolean
}

/**
 * The marker of a route. While the map shows nothing but routes, it shows the stop, and if it is selected, its flags.
 */
export function MrlRouteMarker({
  mrlRoute,
  selected,
  isMinimized,
  isVisible,
  groupedCount = 1,
  isEndpoint = false,
  ownName,
  onClick,
}: Props) {
  const { t } = useTranslation()
  const { selectedMapFilters } = useMapFilters()
  const { startPoi, endPoi } = useFragmentData(
    graphql`
      fragment MrlRouteMarker_mrlRoute on MRLRoute {
        startPoi {
          fortId
          imageUrl
          location {
            latitude
            longitude
          }
        }
        endPoi {
          fortId
          imageUrl
          location {
            latitude
            longitude
          }
        }
      }
    `,
    mrlRoute,
  )
  const stop = isEndpoint ? endPoi : startPoi
  const isLoop = startPoi.fortId === endPoi.fortId
  const name = isEndpoint
    ? 'MAP_MARKER_ROUTE_END'
    : groupedCount > 1
      ? 'MAP_MARKER_ROUTES'
      : 'MAP_MARKER_ROUTE'
  const isEmphasised = selected || isEndpoint
  const isDetailed =
    selectedMapFilters.length === 1 && selectedMapFilters[0]!.mapFilterType === MapFilterType.ROUTES
  return (
    <MarkerButton
      name={t(name, { count: groupedCount })}
      ownName={ownName}
      location={stop.location}
      zIndex={MapMarkerZIndex.MRL_ROUTE}
      isVisible={isVisible}
      selected={isEmphasised}
      isMinimized={isMinimized && !selected}
      onClick={onClick}
      dataTestListId={TestListIds.MapMrlRouteMarkerTestId}
    >
      {isDetailed ? (
        <>
          <RouteMarkerImage imageUrl={stop.imageUrl} isSelected={isEmphasised} />
          {groupedCount > 1 && <MarkerCount count={groupedCount} corner="top" />}
          {isEmphasised && (isLoop || isEndpoint) && (
            <RouteFlagIcon className={classNames(styles.flag, styles.end, styles.right)} />
          )}
          {isEmphasised && (isLoop || !isEndpoint) && (
            <RouteFlagIcon
              className={classNames(styles.flag, styles.start, styles[isLoop ? 'left' : 'right'])}
            />
          )}
        </>
      ) : (
        <MapMarkerIcon variant="route" isSelected={isEmphasised} />
      )}
    </MarkerButton>
  )
}
