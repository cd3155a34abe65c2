import { render, screen } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterAll, expect, it, vi } from 'vitest'
import { CoachmarkIntentContext } from '@/accounts/hints/CoachmarkIntentContext'
import { FeatureFlagProvider } from '@/core/flags/FeatureFlagProvider'
import { UrlActionContext } from '@/core/navigation/url-actions/UrlActionContext'
import { useRouter } from '@/core/navigation/useRouter'
import { AppStartEffects } from './AppStartEffects'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const game = await vi.hoisted(async () => {
  const { installSimulatedGame } = await import('../../../backend/simulated/game/installSimulatedGame')
  return installSimulatedGame(window, 'MRL')
})
afterAll(() => game.remove())

const Address = () => useRouter().location.pathname

const start = (path: string, featureFlags = {}) =>
  render(
    <MemoryRouter initialEntries={[path]}>
      <FeatureFlagProvider featureFlags={featureFlags}>
        <AppStartEffects />
        <Address />
      </FeatureFlagProvider>
    </MemoryRouter>,
  )

it.each([
  ['/map', true, '/activity-center'],
  ['/map', false, '/map'],
  ['/clubs', true, '/clubs'],
])('in Morletta, opens %s, with the redirect %s, at %s', (path, mrl_embed_temporary_ac_redirect, page) => {
  start(path, { mrl_embed_temporary_ac_redirect })
  expect(screen.getByText(page)).toBeTruthy()
})

it.each([
  ['/map', 'showCreatePost', true],
  ['/map', 'selectRealityChannel', false],
  ['/activity-center', 'showCreatePost', false],
])('for an app opened at %s for "%s", keeps hints back: %s', (path, actionName, isKeptBack) => {
  const setHasCoachmarkBlockingIntent = vi.fn()
  render(
    <MemoryRouter initialEntries={[path]}>
      <UrlActionContext
        value={{ pendingAction: { actionName, actionData: {}, mapSearch: '' }, consumeAction: () => null }}
      >
        <CoachmarkIntentContext value={{ setHasCoachmarkBlockingIntent } as never}>
          <AppStartEffects />
        </CoachmarkIntentContext>
      </UrlActionContext>
    </MemoryRouter>,
  )
  expect(setHasCoachmarkBlockingIntent).toHaveBeenCalledExactlyOnceWith(isKeptBack)
})

it('keeps the theme from the address for as long as the app shows', () => {
  window.history.replaceState(null, '', '/clubs?theme=grimh')
  const { unmount } = start('/clubs')
  expect(document.body.className).toBe('theme-grimh')
  unmount()
  expect(document.body.className).toBe('')
})
