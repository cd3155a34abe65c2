/** Runs in the page ahead of the app: takes the setting from its own script tag and simulates it. */
import { type Arrangement, arrange } from './arrangement'
import type { HostGame } from './game/hostGames'
import { installSimulatedGame } from './game/installSimulatedGame'
import { installSimulatedPhone } from './phone/installSimulatedPhone'
import type { PhoneState } from './phone/PhoneState'
import { takeQueryKey } from './takeQueryKey'

const setting = (document.currentScript as HTMLScriptElement).dataset.setting!
const storageKey = `simulated-${setting}`

const save = (state: object) => localStorage.setItem(storageKey, JSON.stringify(state))

/** The state from before the last reload, with the changes that the page's address asks for. */
function readArrangement(): Arrangement<object> {
  const arrangement = JSON.parse(localStorage.getItem(storageKey) ?? '{}')
  const { value, rest } = takeQueryKey(location.search, 'arrange')
  if (value) {
    arrange(arrangement, JSON.parse(value))
    history.replaceState(null, '', `${location.pathname}${rest}${location.hash}`)
  }
  return arrangement
}

const arrangement = readArrangement()
if (setting === 'ios' || setting === 'android') {
  // A game that was simulated in this tab before is not on this phone.
  sessionStorage.removeItem('QUILLMAR_WEB_INTEROP_TYPE')
  // These parts end with the page. All others are kept for the next one.
  const savePhone = ({ isActive, keyboardHeight, launchUrl, launchNotification, ...state }: PhoneState) =>
    save(state)
  savePhone(installSimulatedPhone(window, setting, arrangement, savePhone).state)
} else {
  const [game, host] = setting.split(':') as [HostGame, 'ios' | undefined]
  save(installSimulatedGame(window, game, { ...arrangement, host: host ?? 'android' }, save).state)
}
