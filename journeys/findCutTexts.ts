import type { Page } from '@playwright/test'
import { BEGIN, END } from './markedTexts'

/** The app's texts on the screen that are cut off or stick out of their button. */
export const findCutTexts = (page: Page): Promise<string[]> =>
  page.evaluate(
    ([begin, end]) => {
      /**
       * A text that lies wholly beyond an edge is waiting there, such as a label that slides in later. The smallest
       * frames are for screen readers.
       */
      const isCut = (text: DOMRect, frame: DOMRect) =>
        frame.width > 4 &&
        ((text.left < frame.left - 1 && text.right > frame.left) ||
          (text.right > frame.right + 1 && text.left < frame.right))
      const screen = new DOMRect(0, 0, window.innerWidth, window.innerHeight)
      const found: string[] = []
      const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
      while (walker.nextNode()) {
        const node = walker.currentNode
        const element = node.parentElement!
        // Names may be cut off, even next to one of the app's texts.
        const text = window.getMarkedText(node)
        const isText = text.startsWith(begin) ? !text.includes(end) || text.endsWith(end) : text.endsWith(end)
        if (
          !isText ||
          element.closest('[inert], [aria-hidden=true]') ||
          !element.checkVisibility({ opacityProperty: true })
        )
          continue
        const range = document.createRange()
        range.selectNodeContents(node)
        const place = range.getBoundingClientRect()
        // Texts that can be scrolled into view, such as those of the next card, are not cut off.
        if (place.bottom < 0 || place.top > screen.bottom || place.right < 0 || place.left > screen.right)
          continue
        for (let frame: Element | null = element; frame; frame = frame.parentElement) {
          const { overflowX } = getComputedStyle(frame)
          // A box that scrolls vertically has the same computed value for both directions.
          const isRow = frame.scrollWidth > frame.clientWidth && frame.scrollHeight <= frame.clientHeight
          if (['auto', 'scroll'].includes(overflowX) && isRow) break
          const isFrame =
            overflowX !== 'visible' || frame.matches('button, [role=button]') || frame === document.body
          if (isFrame && isCut(place, frame.getBoundingClientRect())) {
            found.push(node.nodeValue!)
            break
          }
        }
      }
      return found
    },
    [BEGIN, END] as const,
  )
