import { getIconLayerProps } from '../iconLook'
import { RoundedRectLayer } from '../layers/RoundedRectLayer'
import type { GymIcon } from './createGymIcons'

/** The diameter of a ring at the start and at the end of a pulse, in pixels. */
const [SMALLEST, LARGEST] = [36, 52]

const PULSE_MS = 2000

/** The part of a pulse during which the ring fades in, from 0 to 1. */
const LIGHTING = 0.1

/** A ring around each of the gyms. */
export const createFlareLayer = (gyms: readonly GymIcon[], selectedId?: string) =>
  new RoundedRectLayer<GymIcon>({
    ...getIconLayerProps(selectedId),
    id: 'map-mrl-gym-flare-layer',
    data: gyms,
    border: true,
    getDims: [SMALLEST, SMALLEST],
    getBorderRadius: SMALLEST / 2,
    getBorderWidth: 2,
    getColor: [255, 115, 30, 170],
  })

/** How the rings look at a time, in milliseconds: they grow and fade, again and again. */
export function getPulse(time: number) {
  const share = (time / PULSE_MS) % 1
  return {
    animatedSizeScale: 1 + share * (LARGEST / SMALLEST - 1),
    animatedAlpha: share < LIGHTING ? share / LIGHTING : (1 - share) / (1 - LIGHTING),
  }
}
