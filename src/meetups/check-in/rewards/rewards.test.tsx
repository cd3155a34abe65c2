import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../../backend/simulated/game/installSimulatedGame'
import type { EventRenderer } from '../../actions/EventRendererContext'

beforeEach(() => vi.resetModules())
afterEach(() => window.simulatedGame?.remove())

it.each(['Code: HARB-ADA-5187', 'COPY'])('a tap on "%s" copies the promo code once', async (name) => {
  const user = userEvent.setup()
  const { PasscodeBanner } = await import('./PasscodeBanner')
  const { EventRendererContext } = await import('../../actions/EventRendererContext')
  const { AnalyticsContext } = await import('@/core/analytics/AnalyticsContext')
  const trackClientAction = vi.fn(async () => {})
  const renderer = {
    event: { id: 'walk', passcode: 'HARB-ADA-5187' },
    entryData: { entryPoint: 'MyMeetupsInAC' },
  } as EventRenderer
  render(
    <AnalyticsContext value={{ trackClientAction } as never}>
      <EventRendererContext value={renderer}>
        <PasscodeBanner />
      </EventRendererContext>
    </AnalyticsContext>,
  )
  await user.click(screen.getByRole('button', { name }))
  expect(await navigator.clipboard.readText()).toBe('HARB-ADA-5187')
  expect(trackClientAction.mock.calls).toEqual([
    [
      'CopyMeetupReward',
      {
        copyEntryPoint: name === 'COPY' ? 'copyText' : 'passCode',
        promoCode: 'HARB-ADA-5187',
        entryPoint: 'MyMeetupsInAC',
        channelId: '',
        eventId: 'walk',
      },
    ],
  ])
})

it('leads to the game, and takes players inside the game back there', async () => {
  const { MrlRewardsBanner } = await import('./MrlRewardsBanner')
  const { unmount } = render(<MrlRewardsBanner />)
  expect(screen.getByRole('link', { name: 'Go to game' })).toMatchObject({
    href: expect.stringContaining('/link/game'),
    target: '_blank',
  })
  unmount()

  vi.resetModules()
  const game = installSimulatedGame(window, 'MRL')
  const embedded = await import('./MrlRewardsBanner')
  render(<embedded.MrlRewardsBanner />)
  await userEvent.click(screen.getByRole('button', { name: 'Go to game' }))
  expect(game.isOpen).toBe(false)
})
