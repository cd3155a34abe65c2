/**
 * Where a layer's content rests, open and closed, as a share of the layer's height that it stands above its
 * bottom edge. Closed content lies below the screen.
 */
export const MODAL_POSITIONS = {
  BOTTOM_TO_OFFSET_10_PERCENT: { open: 0.1, closed: -1.1 },
  BOTTOM_TO_CENTER: { open: 0.5, closed: -1.5 },
  BOTTOM_TO_TOP: { open: 0, closed: -1 },
} as const

export type ModalPosition = (typeof MODAL_POSITIONS)[keyof typeof MODAL_POSITIONS]
