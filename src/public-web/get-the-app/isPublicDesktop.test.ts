import { expect, it, vi } from 'vitest'

it.each([
  [700, false],
  [768, false],
  [769, true],
])('a window %i pixels wide keeps the layout with which it began', async (width, isDesktop) => {
  vi.resetModules()
  vi.stubGlobal('innerWidth', width)
  const load = () => import('./isPublicDesktop')
  expect((await load()).isPublicDesktop).toBe(isDesktop)
  vi.stubGlobal('innerWidth', isDesktop ? 700 : 1200)
  window.dispatchEvent(new Event('resize'))
  expect((await load()).isPublicDesktop).toBe(isDesktop)
})
