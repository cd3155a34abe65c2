export const BACK_EVENT = 'ionBackButton'

/** Answers a back press. Whoever wants the press to go on calls `continueToNextHandler`. */
export type BackHandler = (continueToNextHandler: () => void) => unknown

interface Place {
  /** How high the layer lies in which it stands. What lies on top answers first. */
  level?: number
  /** The address says whether it is open, so a browser's own step back closes it, too. */
  goesWithAddress?: boolean
}

interface Registration extends Place {
  /** Of several in one layer, the highest answers first, of equal ones the newest. */
  priority: number
  handler: BackHandler
  level: number
}

export interface BackEventDetail {
  register(priority: number, handler: BackHandler, place?: Place): void
}

let isBusy = false

/** Who would answer a back press now. The last one is the first. */
function findListeners(): Registration[] {
  const found: Registration[] = []
  const detail: BackEventDetail = {
    register: (priority, handler, place) => found.push({ level: 0, ...place, priority, handler }),
  }
  document.dispatchEvent(new CustomEvent(BACK_EVENT, { detail, bubbles: false }))
  return found.sort((a, b) => a.level - b.level || a.priority - b.priority)
}

/** Whoever would answer a back press first. */
export const findTopListener = (): Registration | undefined => findListeners().at(-1)

/**
 * One back press: whoever lies on top answers it. True when the press is taken: a handler is still at work, or some were
 * left out.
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
