import type { Layer } from '@deck.gl/core'
import gym from '../atlases/gym.png?url&no-inline'
import gymSdf from '../atlases/gym-sdf.png?url&no-inline'
import { GYM_ICON_MAPPING, OUTLINE_SIZE } from '../atlases/MapIconAtlasMappings'
import { getIconLayerProps, isSelected, NO_COLOR, SELECTED_MARKER_OUTLINE_COLOR } from '../iconLook'
import { CustomIconLayer } from '../layers/CustomIconLayer'
import type { GymIcon } from './createGymIcons'

const FLARE_MARKER_OUTLINE_COLOR = [255, 115, 30, 178] as const

/** The gyms, and above them what is in their raids. */
export function createGymLayers(gyms: readonly GymIcon[], selectedId?: string): Layer[] {
  return [
    new CustomIconLayer<GymIcon>({
      ...getIconLayerProps(selectedId),
      id: 'map-mrl-gym-base-layer',
      data: gyms,
      iconAtlas: gym,
      iconMapping: GYM_ICON_MAPPING,
      sdf: gymSdf,
      sdfSize: OUTLINE_SIZE,
      getIcon: ({ icon }: GymIcon) => icon,
      getSize: 40,
      getOutlineColor: (icon) => {
        if (isSelected(icon, selectedId)) return SELECTED_MARKER_OUTLINE_COLOR
        return icon.isFlaring ? FLARE_MARKER_OUTLINE_COLOR : NO_COLOR
      },
      getOutlineWidth: (icon) => (isSelected(icon, selectedId) ? 8 : 0),
      updateTriggers: { getDepth: selectedId, getOutlineColor: selectedId, getOutlineWidth: selectedId },
    }),
    new CustomIconLayer<GymIcon>({
      ...getIconLayerProps(selectedId),
      id: 'map-mrl-gym-image-layer',
      data: gyms.filter(({ picture }) => picture),
      getIcon: ({ picture }: GymIcon) => ({
        url: picture!.url,
        width: picture!.size,
        height: picture!.size,
      }),
      getSize: ({ picture }) => picture!.size,
    }),
  ]
}
