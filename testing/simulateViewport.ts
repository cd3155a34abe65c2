import { act, waitFor } from '@testing-library/react'
import { beforeEach, expect, vi } from 'vitest'

type Notify = (notices: object[]) => void

/**
 * Lets a test file decide what is in view, since its simulated window has no layout. Returns the function that does so,
 * which first waits until something in the area is watched:
 *
 *     const bringIntoView = simulateViewport()
 *
 *     it('loads what is in view', async () => {
 *       await bringIntoView(card)
 *       await bringIntoView(card, false) // out of view again
 */
export function simulateViewport() {
  const watched = new Map<Element, Notify>()
  class SimulatedObserver {
    constructor(private readonly notify: Notify) {}
    observe = (element: Element) => void watched.set(element, this.notify)
    disconnect = () => {}
  }
  beforeEach(() => {
    watched.clear()
    vi.stubGlobal('IntersectionObserver', SimulatedObserver)
  })

  return async (area: Element = document.body, isIntersecting = true) => {
    const find = () => [...watched].filter(([element]) => area.contains(element))
    await waitFor(() => expect(find()).not.toHaveLength(0))
    act(() => {
      for (const [, notify] of find()) notify([{ isIntersecting }])
    })
  }
}
