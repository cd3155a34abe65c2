import { expect, type Page } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import type { HostGame } from '../backend/simulated/game/hostGames'
import type { GameArrangement } from '../backend/simulated/game/SimulatedGame'
import type { PhoneArrangement } from '../backend/simulated/phone/installSimulatedPhone'
import type { Platform } from '../backend/simulated/phone/Phone'

/** The storage of a phone whose owner has agreed to everything. */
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

/** The phone of somebody who has agreed to everything and is signed in. */
export const phoneOf = ({ control }: Backend, person: string): PhoneArrangement => ({
  preferences: { ...AGREED.preferences, ...control.openSession(person, 'phone') },
})

/**
 * Stores what the person has answered before the first visit to the web site. By default they have agreed to
 * everything.
 */
export const agreeInBrowser = (page: Page, answers = AGREED.preferences!.OnboardingStore!) =>
  page.addInitScript((answers) => localStorage.setItem('CapacitorStorage.OnboardingStore', answers), answers)

/** The path with the keys that simulate a phone or a game. */
export function simulatedPath(path: string, setting: string, arrangement: object): string {
  const keys = `simulate=${setting}&arrange=${encodeURIComponent(JSON.stringify(arrangement))}`
  return `${path}${path.includes('?') ? '&' : '?'}${keys}`
}

/**
 * Opens the app on the simulated phone, which all later pages of the test use, too. To change the phone or read its
 * state, use the page, as `pressBack` does.
 */
export const openOnPhone = (page: Page, platform: Platform, arrangement: PhoneArrangement = {}, path = '/') =>
  page.goto(simulatedPath(path, platform, arrangement))

/** Presses the phone's back button. Outside a game, there is an earlier page in the history. */
export const pressBack = (page: Page) =>
  page.evaluate(() =>
    window.simulatedGame
      ? window.simulatedGame.emit('androidBackButton', { canGoBack: window.history.state.idx > 0 })
      : window.simulatedPhone!.emit('App.backButton', { canGoBack: true }),
  )

/** Taps a notification that leads to a page. Inside a game, the game opens it. */
export const tapPush = (page: Page, quillmarPayload: string) =>
  page.evaluate(
    (data) =>
      window.simulatedGame?.emit('navigate', data.quillmarPayload) ??
      window.simulatedPhone?.emit('QuillmarPushNotifications.pushNotificationActionPerformed', {
        actionId: 'tap',
        notification: { id: 1, title: 'News', data, extra: data },
      }),
    { type: 'news', quillmarPayload },
  )

/** Opens the app inside a simulated game, which the page knows as `window.simulatedGame`. */
export const openInGame = (page: Page, game: HostGame, arrangement: GameArrangement = {}, path = '/') =>
  page.goto(simulatedPath(path, arrangement.host === 'ios' ? `${game}:ios` : game, arrangement))

/** Waits until the page has led back to the game. */
export const expectGame = (page: Page) =>
  expect.poll(() => page.evaluate(() => window.simulatedGame!.isOpen)).toBe(false)
