import { SimulatedError } from '../arrangedAnswer'
import type { Arrangement } from '../arrangement'
import type { PhoneEvents } from './PhoneEvents'
import type { Permission, PhoneState } from './PhoneState'

export type Platform = 'ios' | 'android'

/** What the phone offers to the plugins that are simulated on it. */
export interface Phone {
  platform: Platform
  window: Window
  state: PhoneState
  /** Ends the window's listeners when the phone is removed. */
  removed: AbortSignal
  arrange(changes: Arrangement<PhoneState>): void
  /** Runs whenever this part of the state is arranged. */
  onArranged(part: keyof PhoneState, react: () => void): void
  emit<Event extends keyof PhoneEvents>(event: Event, data: PhoneEvents[Event]): void
  /** The permission as it is after the person has been asked, which happens once. */
  ask(permission: Permission): 'granted' | 'denied'
}

/** The methods of a plugin that are simulated, typed as the plugin itself types them. */
export type Simulated<Plugin> = {
  [Method in keyof Plugin]?: Plugin[Method] extends (...args: infer Input) => Promise<infer Answer>
    ? ((...args: Input) => Answer | Promise<Answer>) | Watch<Input[0]>
    : never
}

/** A method that goes on reporting until the app ends it, by the id under which it was started. */
export interface Watch<Options> {
  watch(options: Options, report: (answer: () => unknown) => void, id: string): void
}

/** For methods that only the other platform has. */
export const failAsUnimplemented = (): never => {
  throw new SimulatedError('not implemented', 'UNIMPLEMENTED')
}
