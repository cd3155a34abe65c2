export type UIDrawerState = 'initial' | 'expanded' | 'collapsed'

/** Up to 1, a fraction of the height of the drawer's surroundings; above that, pixels. */
export type DrawerConfig = Readonly<Record<UIDrawerState, number>>

export const DEFAULT_DRAWER_CONFIG: DrawerConfig = { initial: 0.55, expanded: 0.85, collapsed: 0 }

/** How far, in pixels, a finger has to move down, or up if negative. */
export interface PanDistanceConfig {
  panDown: number
  panDownALot: number
  panUp: number
  panUpALot: number
}

const DEFAULT_PAN_DISTANCES: PanDistanceConfig = {
  panDown: 100,
  panDownALot: 200,
  panUp: -100,
  panUpALot: -200,
}

export const getDrawerHeight = (value: number, place: Element | null | undefined): number =>
  place ? (value > 1 ? value : Math.floor(value * place.clientHeight)) : 0

/** The next state of a drawer that a finger has moved by `deltaY` pixels and let go. */
export function nextDrawerState(
  state: UIDrawerState,
  deltaY: number,
  { initial, expanded }: DrawerConfig,
  useBinaryStates = false,
  panDistanceConfig: Partial<PanDistanceConfig> = {},
): UIDrawerState {
  const { panDown, panDownALot, panUp, panUpALot } = { ...DEFAULT_PAN_DISTANCES, ...panDistanceConfig }
  switch (state) {
    case 'expanded':
      return deltaY > panDownALot ? 'collapsed' : 'expanded'
    case 'collapsed':
      if (deltaY < panUpALot) return 'expanded'
      if (deltaY < panUp) return useBinaryStates || expanded === initial ? 'expanded' : 'initial'
      return 'collapsed'
    default:
      if (deltaY < panUp) return 'expanded'
      return deltaY > panDown ? 'collapsed' : 'initial'
  }
}

/** Whether a drag that starts like this should scroll the content instead of moving the drawer. */
export const shouldScrollContent = (deltaY: number, scrollTop: number, state: UIDrawerState): boolean =>
  scrollTop > 0 || (state === 'expanded' && deltaY < 0)
