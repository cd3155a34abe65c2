export const BACK_EVENT = 'ionBackButton'

/** Answers a back press. Whoever wants the press to go on calls `continueToNextHandler`. */
export type BackHandler = (continueToNextHandler: () => void) => unknown

export interface BackEventDetail {
  register(priority: number, handler: BackHandler): void
}

let isBusy = false

/**
 * One back press: the listener of the highest priority answers it, of equal ones the one that came last.
 * True when the press is taken: a handler is still at work, or some were left out.
 */
export function simulateIonBackEvent(): boolean {
  if (isBusy) return true

  const waiting: { priority: number; handler: BackHandler }[] = []
  const detail: BackEventDetail = {
    register: (priority, handler) => waiting.push({ priority, handler }),
  }
  document.dispatchEvent(new CustomEvent(BACK_EVENT, { detail, bubbles: false }))

  const continueToNextHandler = async () => {
    if (!waiting.length) return
    const highest = Math.max(...waiting.map(({ priority }) => priority))
    const chosen = waiting.findLastIndex(({ priority }) => priority === highest)
    const [{ handler }] = waiting.splice(chosen, 1) as [(typeof waiting)[number]]
    isBusy = true
    try {
      const answer = handler(continueToNextHandler)
      if (answer !== undefined) await answer
    } catch (error) {
      console.error(error)
    }
    isBusy = false
  }
  continueToNextHandler()
  return waiting.length > 0
}
