import type { InPage } from './InPage'

/** Runs in the page. */
async function scroll(steps: readonly number[]): Promise<number> {
  const view = document.querySelector('[role="log"]')!.parentElement!.parentElement!
  /** Resolves to where the next frame paints each message, from the top of the view. */
  const paint = () =>
    new Promise<Map<string, number>>((resolve) => {
      const observer = new IntersectionObserver(
        (entries) => {
          observer.disconnect()
          // On a slow machine, rows that later frames have changed are reported a second time.
          const painted = entries.filter(({ time }) => time === entries[0]!.time)
          resolve(
            new Map(
              painted.map(({ target, boundingClientRect, rootBounds }) => [
                target.getAttribute('data-message-id')!,
                boundingClientRect.top - rootBounds!.top,
              ]),
            ),
          )
        },
        { root: view },
      )
      for (const row of view.querySelectorAll('[data-message-id]')) observer.observe(row)
    })

  let strayed = 0
  let before = await paint()
  for (const step of steps) {
    await new Promise(requestAnimationFrame)
    const position = view.scrollTop
    view.scrollTop += step
    const scrolled = view.scrollTop - position
    const after = await paint()
    const rows = [...before]
    // There are placeholders above the first message until older ones load.
    const [read, place] = rows.findLast(([, top]) => top < view.clientHeight / 2) ?? rows[0]!
    strayed = Math.max(strayed, Math.abs(after.get(read)! + scrolled - place))
    before = after
  }
  return strayed
}

/**
 * Scrolls a conversation by these numbers of pixels, one in each frame. Returns the most, in pixels, that the message
 * in the middle has strayed from its path in any frame.
 */
export const scrollReading = (page: InPage, steps: readonly number[]): Promise<number> =>
  page.evaluate(scroll, steps)
