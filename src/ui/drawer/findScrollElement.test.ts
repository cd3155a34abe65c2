import { expect, it } from 'vitest'
import { findScrollElement } from './findScrollElement'

/** An element that is scrolled by this many pixels, or that has nothing to scroll if null. */
function createScroller(id: string, scrolled: number | null): HTMLElement {
  const element = Object.assign(document.createElement('div'), { id })
  element.style.overflowY = 'auto'
  Object.defineProperty(element, 'scrollHeight', { value: scrolled === null ? 0 : 500 })
  element.scrollTop = scrolled ?? 0
  return element
}

it.each([
  [0, 0, 'list'],
  [0, 40, 'list'],
  [40, 0, 'page'],
  [40, 40, 'list'],
  [40, null, 'page'],
  [null, null, undefined],
])(
  'in a page scrolled by %s, with a list scrolled by %s, a drag scrolls the %s',
  (onPage, onList, scrolled) => {
    const drawer = document.createElement('div')
    const [page, list] = [createScroller('page', onPage), createScroller('list', onList)]
    page.append(list)
    drawer.append(page)
    document.body.replaceChildren(drawer)
    expect(findScrollElement(list, drawer)?.id).toBe(scrolled)
  },
)
