import { expect } from '@playwright/test'
import type { InPage } from './InPage'
import { scrollReading } from './scrollReading'

/** Pixels for each frame of a flick, followed by as many frames as it takes a card to load. */
const FLICK = [...Array.from({ length: 20 }, (_, frame) => -150 * 0.9 ** frame), ...Array(35).fill(0)]

/**
 * Flicks up through a conversation to this message, and expects that whatever loads on the way moves nothing in view.
 */
export async function scrollThroughCards(page: InPage, firstId: string): Promise<void> {
  const hasArrived = () =>
    page.evaluate((id) => {
      const first = document.querySelector(`[data-message-id="${id}"]`)
      return first !== null && first.getBoundingClientRect().top > 0
    }, firstId)
  while (!(await hasArrived())) expect(await scrollReading(page, FLICK)).toBeLessThanOrEqual(1)
}
