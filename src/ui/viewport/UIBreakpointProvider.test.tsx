import { act, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'

beforeEach(() => {
  vi.resetModules()
})
afterEach(() => window.simulatedPhone?.remove())

const resize = (width: number) => {
  vi.stubGlobal('innerWidth', width)
  window.dispatchEvent(new Event('resize'))
}

async function openPage() {
  const { UIBreakpointContext } = await import('./UIBreakpointContext')
  const { UIBreakpointProvider } = await import('./UIBreakpointProvider')
  const { container } = render(
    <UIBreakpointProvider>
      <UIBreakpointContext.Consumer>
        {({ webPlatform, isDesktop, isMobile }) => `${webPlatform} ${isDesktop} ${isMobile}`}
      </UIBreakpointContext.Consumer>
    </UIBreakpointProvider>,
  )
  return container
}

it('a web page knows its kind of screen, even after a change of its width', async () => {
  resize(1280)
  const page = await openPage()
  const seen = [page.textContent]
  for (const width of [1279, 768, 767, 0]) {
    act(() => resize(width))
    seen.push(page.textContent)
  }
  expect(seen).toEqual([
    'desktop true false',
    'tablet false false',
    'tablet false false',
    'smartphone false true',
    'not_web false false',
  ])
})

it('the phone app is not a web page, however wide it is', async () => {
  installSimulatedPhone(window, 'ios')
  resize(1280)
  expect((await openPage()).textContent).toBe('not_web false false')
})

it.each([
  ['its own site', { innerWidth: 1280, addEventListener() {}, removeEventListener() {} }, 'desktop'],
  [
    'somebody else',
    {
      get innerWidth() {
        throw new DOMException('Blocked', 'SecurityError')
      },
    },
    'smartphone',
  ],
])('a page in a frame of %s', async (_, top, platform) => {
  resize(390)
  vi.spyOn(window, 'top', 'get').mockReturnValue(top as never)
  expect((await openPage()).textContent).toContain(platform)
})
