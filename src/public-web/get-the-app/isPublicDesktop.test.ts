import { expect, it, vi } from 'vitest'

it.each([
  [700, false],
  [768, false],
  [769, true],
])('in a window %i pixels wide, keeps the layout that it started with', async (width, isDesktop) => {
  vi.resetModules()
  vi.stubGlobal('innerWidth', width)
  const load = () => import('./isPublicDesktop')
  expect((await load()).isPublicDesktop).toBe(isDesktop)
  vi.stubGlobal('innerWidth', isDesktop ? 700 : 1200)
  window.dispatchEvent(new Event('resize'))
  expect((await load()).isPublicDesktop).toBe(isDesktop)
})
