import type { Page } from '@playwright/test'
import type { HostGame } from '../backend/simulated/game/hostGames'
import type { GameArrangement } from '../backend/simulated/game/SimulatedGame'
import type { PhoneArrangement } from '../backend/simulated/phone/installSimulatedPhone'
import type { Platform } from '../backend/simulated/phone/Phone'

/** What the phone of somebody holds who has agreed to everything. */
export const AGREED: PhoneArrangement = {
  preferences: {
    OnboardingStore: JSON.stringify({
      initialLaunchBirthday: '1990-05-04T00:00:00.000Z',
      acceptedTOS: true,
      tosLastAcceptedTime: '2099-01-01T00:00:00.000Z',
      seenPrivacyPolicy: true,
      privacyPolicyLastAcceptedTime: '2099-01-01T00:00:00.000Z',
    }),
  },
}

/** The path with the keys by which the page is simulated. */
export function simulatedPath(path: string, setting: string, arrangement: object): string {
  const keys = `simulate=${setting}&arrange=${encodeURIComponent(JSON.stringify(arrangement))}`
  return `${path}${path.includes('?') ? '&' : '?'}${keys}`
}

/**
 * Opens the app on the simulated phone, which stays for all later pages of the test. What happens on it is asked
 * and changed in the page: `page.evaluate(() => window.simulatedPhone!.emit('App.backButton', { canGoBack: true }))`.
 */
export const openOnPhone = (page: Page, platform: Platform, arrangement: PhoneArrangement = {}, path = '/') =>
  page.goto(simulatedPath(path, platform, arrangement))

/** Opens the app inside a simulated game, which the page knows as `window.simulatedGame`. */
export const openInGame = (page: Page, game: HostGame, arrangement: GameArrangement = {}, path = '/') =>
  page.goto(simulatedPath(path, arrangement.host === 'ios' ? `${game}:ios` : game, arrangement))
