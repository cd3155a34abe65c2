import type { ArrangedAnswer } from '../arrangedAnswer'
import { type Arrangement, arrange } from '../arrangement'
import { NativeBridge, type SimulatedCall } from './NativeBridge'
import type { Phone, Platform } from './Phone'
import { createPhoneState, type PhoneState } from './PhoneState'
import type { SimulatedMethod } from './plugins'

export type PhoneArrangement = Arrangement<PhoneState>

/** The simulated phone as tests and developers handle it: `window.simulatedPhone`. */
export interface SimulatedPhone {
  platform: Platform
  /** Everything that the app has asked, oldest first. */
  calls: SimulatedCall[]
  /** Events that the app listens to, such as "App.backButton". */
  readonly listeners: string[]
  /** The phone as it is now. Change it through `arrange`, which also tells the app. */
  state: PhoneState
  /** `arrange({ connectionType: 'none', permissions: { camera: 'denied' } })` */
  arrange(changes: PhoneArrangement): void
  /** `answer('Share.share', { error: 'No room' })`; without an answer the method works as usual again. */
  answer(method: SimulatedMethod, answer?: ArrangedAnswer): void
  /** `emit('App.backButton', { canGoBack: false })` */
  emit: Phone['emit']
  /** Taps the newest notification, which opens the app. */
  tapNotification(): void
  /** Removes the phone: modules that are imported next run in a plain browser. */
  remove(): void
}

declare global {
  interface Window {
    simulatedPhone?: SimulatedPhone
  }
}

/**
 * Makes the page run as the phone app. Only modules evaluated afterwards see the phone, so a test imports what
 * it tests after installing:
 *
 *     vi.resetModules()
 *     const phone = installSimulatedPhone(window, 'ios', { permissions: { camera: 'denied' } })
 *     const { sharePost } = await import('./sharePost')
 *
 * `remember` is told the phone's state whenever it may have changed.
 */
export function installSimulatedPhone(
  window: Window,
  platform: Platform,
  arrangement: PhoneArrangement = {},
  remember: (state: PhoneState) => void = () => {},
): SimulatedPhone {
  window.simulatedPhone?.remove()
  window.simulatedGame?.remove()

  const state = createPhoneState()
  arrange(state, arrangement)
  const reactions: { part: keyof PhoneState; react: () => void }[] = []
  const life = new AbortController()

  const phone: Phone = {
    platform,
    window,
    state,
    removed: life.signal,
    arrange(changes) {
      arrange(state, changes)
      for (const { part, react } of reactions) if (part in changes) react()
      remember(state)
    },
    onArranged: (part, react) => reactions.push({ part, react }),
    emit: (event, data) => bridge.emit(event, data),
    ask(permission) {
      const { [permission]: known } = state.permissions
      if (known === 'granted' || (known === 'denied' && platform === 'ios')) return known
      // The question covers the app. Android doesn't count that as leaving it, but reports afterwards that the app is
      // active, even if the question did not show again.
      if (platform === 'ios') phone.emit('App.appStateChange', { isActive: false })
      const answer = known === 'denied' ? known : state.consent
      state.permissions[permission] = answer
      phone.emit('App.appStateChange', { isActive: true })
      return answer
    },
  }
  const bridge = new NativeBridge(phone, () => remember(state))
  bridge.install()

  window.simulatedPhone = {
    platform,
    state,
    calls: bridge.calls,
    get listeners() {
      return bridge.listenedEvents
    },
    arrange: phone.arrange,
    answer: (method, answer) => phone.arrange({ answers: { [method]: answer } }),
    emit: phone.emit,
    tapNotification() {
      const [notification, ...notifications] = state.notifications
      if (!notification) throw new Error('The phone shows no notification')
      phone.arrange({ notifications, isActive: true })
      phone.emit('LocalNotifications.localNotificationActionPerformed', { actionId: 'tap', notification })
    },
    remove() {
      bridge.uninstall()
      life.abort()
      delete window.simulatedPhone
    },
  }
  return window.simulatedPhone
}
