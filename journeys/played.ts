import type { Page } from '@playwright/test'
import type { HostGame } from '../backend/played/game/hostGames'
import type { GameArrangement } from '../backend/played/game/PlayedGame'
import type { PhoneArrangement } from '../backend/played/phone/installPlayedPhone'
import type { Platform } from '../backend/played/phone/Phone'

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

/** The path with the keys by which the page is played. */
export function playedPath(path: string, setting: string, arrangement: object): string {
  const keys = `play=${setting}&arrange=${encodeURIComponent(JSON.stringify(arrangement))}`
  return `${path}${path.includes('?') ? '&' : '?'}${keys}`
}

/**
 * Opens the app on the played phone, which stays for all later pages of the test. What happens on it is asked
 * and changed in the page: `page.evaluate(() => window.playedPhone!.emit('App.backButton', { canGoBack: true }))`.
 */
export const openOnPhone = (page: Page, platform: Platform, arrangement: PhoneArrangement = {}, path = '/') =>
  page.goto(playedPath(path, platform, arrangement))

/** Opens the app inside a played game, which the page knows as `window.playedGame`. */
export const openInGame = (page: Page, game: HostGame, arrangement: GameArrangement = {}, path = '/') =>
  page.goto(playedPath(path, arrangement.host === 'ios' ? `${game}:ios` : game, arrangement))
