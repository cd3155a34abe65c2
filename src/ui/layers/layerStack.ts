import { findTopListener, simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { ABOVE_LAYERS_ATTRIBUTE } from './ABOVE_LAYERS_ATTRIBUTE'
import { dimFloors } from './dimFloors'

export interface Layer {
  /** A child of the body. */
  element: HTMLElement
  /**
   * A card is alone to be seen on its floor: the card beneath it waits. A pane, or a drawer, is a floor of its own. A
   * panel leaves everything as it is.
   */
  kind: 'card' | 'pane' | 'panel'
  /** Nothing beneath it can be reached. */
  isModal: boolean
  isDimming: boolean
  pressEscape: () => void
}

/** On a card that waits. */
const WAITING_ATTRIBUTE = 'data-waiting'

/** Two steps of `z-index` for each: one for the layer, one for the dimming beneath it. */
interface PlacedLayer extends Layer {
  level: number
}

/** The open layers, the newest last. */
const layers: PlacedLayer[] = []
let keepers = 0
const listeners = new Set<() => void>()

/** What lies over the page, then over each pane. */
const getFloors = (): PlacedLayer[][] => {
  const floors: PlacedLayer[][] = [[]]
  for (const layer of layers) {
    floors.at(-1)!.push(layer)
    if (layer.kind === 'pane') floors.push([])
  }
  return floors
}

/** The newest modal layer can be reached, and what lies over it, by pointer, keyboard and screen reader alike. */
function arrange(): void {
  const floors = getFloors()
  for (const floor of floors) {
    const topCard = floor.findLast(({ kind }) => kind === 'card')
    for (const layer of floor) {
      layer.element.toggleAttribute(WAITING_ATTRIBUTE, layer.kind === 'card' && layer !== topCard)
    }
  }
  dimFloors(
    floors.map((floor) => ({
      isDim: floor.some(({ isDimming }) => isDimming) || (keepers > 0 && floor === floors.at(-1)),
      zIndex: floor[0] && `calc(var(--layer-modal) + ${2 * floor[0].level - 1})`,
    })),
  )
  const top = layers.findLastIndex(({ isModal }) => isModal)
  const reachable = layers.slice(Math.max(top, 0)).map(({ element }) => element)
  for (const element of document.body.children as HTMLCollectionOf<HTMLElement>) {
    element.inert = top >= 0 && !reachable.includes(element) && !element.hasAttribute(ABOVE_LAYERS_ATTRIBUTE)
  }
  for (const listener of listeners) listener()
}

// Wherever the focus is: it is nowhere once the button that had it has gone. In a text that is still being composed,
// the key means something else.
document.addEventListener('keydown', (event) => {
  if (event.key !== 'Escape' || event.repeat || event.isComposing || event.defaultPrevented) return
  const top = layers.at(-1)
  if (top) top.pressEscape()
  // At 0, the app's history would answer.
  else if (findTopListener()?.priority) simulateIonBackEvent()
})

export const layerStack = {
  /** The layer keeps its place while it moves out. */
  add(layer: Layer) {
    const level = (layers.at(-1)?.level ?? -1) + 1
    const placed = { ...layer, level }
    layer.element.style.zIndex = `calc(var(--layer-modal) + ${2 * level})`
    layers.push(placed)
    arrange()
    return {
      change(changes: Partial<Layer>): void {
        Object.assign(placed, changes)
        arrange()
      },
      /** From the page, which is at 0. */
      getLevel: (): number => layers.indexOf(placed) + 1,
      remove(): void {
        layers.splice(layers.indexOf(placed), 1)
        arrange()
        // While it moves out, it keeps the second of two hasty taps from the layer beneath.
        layer.element.inert = false
      },
    }
  },
  /** Whether the page can't be reached because of a layer over it. */
  coversPage: (): boolean => layers.some(({ isModal }) => isModal),
  /** Calls back when a layer comes, changes or goes; the result ends it. */
  subscribe(listener: () => void): () => void {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
  /** Keeps the top floor dim, also while nothing is open on it, until the returned function is called. */
  keepDimming(): () => void {
    keepers++
    arrange()
    return () => {
      keepers--
      arrange()
    }
  },
}
