import type { Color } from '@deck.gl/core'
import type { LatLng } from '@/core/geo/LatLng'
import { type MapIcon, SELECTED_DEPTH, type StackedIcon } from './MapIcon'

export const SELECTED_MARKER_OUTLINE_COLOR: Color = [75, 94, 120, 255]
export const NO_COLOR: Color = [0, 0, 0, 0]

export const isSelected = (
  { mapObjectId, groupedIds = [mapObjectId] }: MapIcon,
  selectedId?: string,
): boolean => selectedId !== undefined && groupedIds.includes(selectedId)

const isSameList = (latest: unknown, former: unknown): boolean =>
  Array.isArray(latest) &&
  Array.isArray(former) &&
  latest.length === former.length &&
  latest.every((icon, index) => icon === former[index])

/** Properties that all icon layers share. The data is only uploaded again when its icons have changed. */
export const getIconLayerProps = (selectedId?: string) => ({
  dataComparator: isSameList,
  getPosition: ({ position: { lat, lng } }: { position: LatLng }): [number, number] => [lng, lat],
  getDepth: (icon: StackedIcon) => (isSelected(icon, selectedId) ? SELECTED_DEPTH : icon.depth),
  updateTriggers: { getDepth: selectedId },
})
