export const BACK_EVENT = 'ionBackButton'

/** Handles a back press. Calling `continueToNextHandler` hands the press on to the next handler. */
export type BackHandler = (continueToNextHandler: () => void) => unknown

interface Place {
  /** The level of the layer around the handler. The highest level gets a back press first. */
  level?: number
  /** Whether the layer is open depends on the address, so a browser's own step back closes it, too. */
  followsAddress?: boolean
}

interface Registration extends Place {
  /** Within one layer, the highest priority gets a back press first; among equals, the newest handler. */
  priority: number
  handler: BackHandler
  level: number
}

export interface BackEventDetail {
  register(priority: number, handler: BackHandler, place?: Place): void
}

let isBusy = false

/** All handlers that would get a back press now. The last in the list comes first. */
function findListeners(): Registration[] {
  const found: Registration[] = []
  const detail: BackEventDetail = {
    register: (priority, handler, place) => found.push({ level: 0, ...place, priority, handler }),
  }
  document.dispatchEvent(new CustomEvent(BACK_EVENT, { detail, bubbles: false }))
  return found.sort((a, b) => a.level - b.level || a.priority - b.priority)
}

/** The handler that would get a back press first. */
export const findTopListener = (): Registration | undefined => findListeners().at(-1)

/**
 * Offers a back press to the handlers, the topmost first. Returns true if the press is used up: a handler is still
 * running, or not all handlers were needed.
 */
export function simulateIonBackEvent(): boolean {
  if (isBusy) return true

  const waiting = findListeners()
  const continueToNextHandler = async () => {
    const next = waiting.pop()
    if (!next) return
    isBusy = true
    try {
      const answer = next.handler(continueToNextHandler)
      if (answer !== undefined) await answer
    } catch (error) {
      console.error(error)
    }
    isBusy = false
  }
  continueToNextHandler()
  return waiting.length > 0
}
