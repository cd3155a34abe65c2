import { isForInputMethod } from '@/core/device/isForInputMethod'
import { findTopListener, simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { ABOVE_LAYERS_ATTRIBUTE } from './ABOVE_LAYERS_ATTRIBUTE'
import { dimPages } from './dimPages'

export interface Layer {
  /** Has to be a child of the body. */
  element: HTMLElement
  /**
   * Of several cards over the same page or pane, only the newest shows. A pane fills the screen, or is a drawer, and
   * can have its own cards over it. A panel hides nothing.
   */
  kind: 'card' | 'pane' | 'panel'
  /** Makes everything beneath the layer inert. */
  isModal: boolean
  isDimming: boolean
  pressEscape: () => void
}

/** Marks a card that is hidden by a newer one. */
const WAITING_ATTRIBUTE = 'data-waiting'

/** Each level takes two steps of `z-index`: one for the layer, one for the dimming beneath it. */
interface PlacedLayer extends Layer {
  level: number
}

/** The open layers, the newest last. */
const layers: PlacedLayer[] = []
/** How many callers of `keepDimming` and `yieldToForeignWindow` have not ended it yet. */
const holders = { dimming: 0, foreignWindow: 0 }
const listeners = new Set<() => void>()

/** The layers over the page, then those over each pane. */
const getFloors = (): PlacedLayer[][] => {
  const floors: PlacedLayer[][] = [[]]
  for (const layer of layers) {
    floors.at(-1)!.push(layer)
    if (layer.kind === 'pane') floors.push([])
  }
  return floors
}

/** Hides covered cards, dims what lies beneath, and makes everything under the newest modal layer inert. */
function arrange(): void {
  const floors = getFloors()
  for (const floor of floors) {
    const topCard = floor.findLast(({ kind }) => kind === 'card')
    for (const layer of floor) {
      layer.element.toggleAttribute(WAITING_ATTRIBUTE, layer.kind === 'card' && layer !== topCard)
    }
  }
  dimPages(
    floors.map((floor) => ({
      isDim: floor.some(({ isDimming }) => isDimming) || (holders.dimming > 0 && floor === floors.at(-1)),
      zIndex: floor[0] && `calc(var(--layer-modal) + ${2 * floor[0].level - 1})`,
    })),
  )
  const top = holders.foreignWindow ? -1 : layers.findLastIndex(({ isModal }) => isModal)
  const reachable = layers.slice(Math.max(top, 0)).map(({ element }) => element)
  for (const element of document.body.children as HTMLCollectionOf<HTMLElement>) {
    element.inert = top >= 0 && !reachable.includes(element) && !element.hasAttribute(ABOVE_LAYERS_ATTRIBUTE)
  }
  for (const listener of listeners) listener()
}

/** Returns the function that ends it. */
function hold(kind: keyof typeof holders): () => void {
  holders[kind]++
  arrange()
  return () => {
    holders[kind]--
    arrange()
  }
}

// Listens on the document, because nothing has the focus once a focused button is removed.
document.addEventListener('keydown', (event) => {
  if (event.key !== 'Escape' || event.repeat || isForInputMethod(event) || event.defaultPrevented) return
  const top = layers.at(-1)
  if (top) top.pressEscape()
  // A listener with priority 0 would go back in the app's history.
  else if (findTopListener()?.priority) simulateIonBackEvent()
})

export const layerStack = {
  /** Adds a layer on top of all others. After `remove`, it keeps its `z-index` for the closing animation. */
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
      /** The layer's position in the stack, from 1. The page itself is at 0. */
      getLevel: (): number => layers.indexOf(placed) + 1,
      remove(): void {
        layers.splice(layers.indexOf(placed), 1)
        arrange()
        // A closing layer still takes taps, so that a double tap doesn't reach the layer beneath.
        layer.element.inert = false
      },
    }
  },
  /** Whether the page can't be reached because of a layer over it. */
  coversPage: (): boolean => layers.some(({ isModal }) => isModal),
  /** Calls the listener whenever a layer is added, changed or removed. Returns the function that unsubscribes. */
  subscribe(listener: () => void): () => void {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
  /** Keeps the topmost page or pane dimmed, even without a dialog over it, until the returned function is called. */
  keepDimming: () => hold('dimming'),
  /**
   * Keeps everything usable, even beneath a modal layer, until the returned function is called. This is for a window
   * that another script draws over all layers: if it were inert, taps on it would reach a dialog that nobody can see.
   */
  yieldToForeignWindow: () => hold('foreignWindow'),
}
