import type { Layer } from '@deck.gl/core'
import { OUTLINE_SIZE, ROUTE_ICON_MAPPING } from '../atlases/MapIconAtlasMappings'
import route from '../atlases/route.png?url&no-inline'
import routeMask from '../atlases/route-mask.png?url&no-inline'
import routeSdf from '../atlases/route-sdf.png?url&no-inline'
import { getIconLayerProps, isSelected, NO_COLOR, SELECTED_MARKER_OUTLINE_COLOR } from '../iconLook'
import { CustomIconLayer } from '../layers/CustomIconLayer'
import { DepthTextLayer } from '../layers/DepthTextLayer'
import { RoundedRectLayer } from '../layers/RoundedRectLayer'
import { SELECTED_DEPTH } from '../MapIcon'
import type { RouteBadge } from './createRouteBadges'
import type { RouteFlag } from './selectRoute'

/** Where the number of routes is, from the middle of their badge: to the right and down. */
const COUNT_OFFSET = [8, -8] as const

/** The badges with the photos of their stops and the numbers of their routes, and the flags of the selected route. */
export function createRouteLayers(
  routes: readonly RouteBadge[],
  flags: readonly RouteFlag[],
  selectedId?: string,
): Layer[] {
  const groups = routes.filter(({ groupedIds }) => groupedIds)
  return [
    new CustomIconLayer<RouteBadge>({
      ...getIconLayerProps(selectedId),
      id: 'map-route-base-layer',
      data: routes,
      iconAtlas: route,
      iconMapping: ROUTE_ICON_MAPPING,
      sdf: routeSdf,
      sdfSize: OUTLINE_SIZE,
      getIcon: () => 'route',
      getSize: 36,
      getOutlineColor: (badge) => (isSelected(badge, selectedId) ? SELECTED_MARKER_OUTLINE_COLOR : NO_COLOR),
      getOutlineWidth: (badge) => (isSelected(badge, selectedId) ? 16 : 0),
      updateTriggers: { getDepth: selectedId, getOutlineColor: selectedId, getOutlineWidth: selectedId },
    }),
    new CustomIconLayer<RouteBadge>({
      ...getIconLayerProps(selectedId),
      id: 'map-route-image-layer',
      data: routes.filter(({ imageUrl }) => imageUrl),
      alphaMask: routeMask,
      getIcon: ({ imageUrl }: RouteBadge) => ({ url: imageUrl!, width: 56, height: 60 }),
      getPixelOffset: [-1, 1],
      getSize: 30,
    }),
    new RoundedRectLayer<RouteBadge>({
      ...getIconLayerProps(selectedId),
      id: 'map-route-text-background-layer',
      data: groups,
      getDims: [14, 14],
      getBorderRadius: 4,
      getColor: [47, 73, 109, 255],
      getPixelOffset: COUNT_OFFSET,
    }),
    new DepthTextLayer<RouteBadge>({
      ...getIconLayerProps(selectedId),
      id: 'map-route-text-layer',
      data: groups,
      characterSet: '0123456789',
      fontFamily: 'Figtree',
      fontWeight: '700',
      getText: ({ groupedIds }) => String(groupedIds!.length),
      getColor: [255, 255, 255, 255],
      getPixelOffset: COUNT_OFFSET,
      getSize: 11,
    }),
    new CustomIconLayer<RouteFlag>({
      ...getIconLayerProps(selectedId),
      id: 'map-route-flag-layer',
      data: flags,
      iconAtlas: route,
      iconMapping: ROUTE_ICON_MAPPING,
      getIcon: ({ icon }: RouteFlag) => icon,
      getDepth: SELECTED_DEPTH,
      getPixelOffset: ({ offset }) => offset,
      getSize: 24,
    }),
  ]
}
