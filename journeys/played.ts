import type { Page } from '@playwright/test'
import type { HostGame } from '../backend/played/game/hostGames'
import type { GameArrangement } from '../backend/played/game/PlayedGame'
import type { PhoneArrangement } from '../backend/played/phone/installPlayedPhone'
import type { Platform } from '../backend/played/phone/Phone'

const open = (page: Page, path: string, setting: string, arrangement: object) => {
  const keys = `play=${setting}&arrange=${encodeURIComponent(JSON.stringify(arrangement))}`
  return page.goto(`${path}${path.includes('?') ? '&' : '?'}${keys}`)
}

/**
 * Opens the app on the played phone, which stays for all later pages of the test. What happens on it is asked
 * and changed in the page: `page.evaluate(() => window.playedPhone!.emit('App.backButton', { canGoBack: true }))`.
 */
export const openOnPhone = (page: Page, platform: Platform, arrangement: PhoneArrangement = {}, path = '/') =>
  open(page, path, platform, arrangement)

/** Opens the app inside a played game, which the page knows as `window.playedGame`. */
export const openInGame = (page: Page, game: HostGame, arrangement: GameArrangement = {}, path = '/') =>
  open(page, path, arrangement.host === 'ios' ? `${game}:ios` : game, arrangement)
