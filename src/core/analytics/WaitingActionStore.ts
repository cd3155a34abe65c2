import { BaseStorage } from '../storage/BaseStorage'
import type { ClientAction } from './ClientAction'

class WaitingActionStorage extends BaseStorage<{ actions: ClientAction[] }> {
  add = (action: ClientAction): void => void this.set('actions', [...(this.get('actions') ?? []), action])

  /** Returns the actions in the order in which they were added, and empties the store. */
  takeAll(): ClientAction[] {
    const actions = this.get('actions') ?? []
    this.remove('actions')
    return actions
  }
}

/** Actions tracked before the sign-in. They are stored because the sign-in provider's page replaces this one. */
export const WaitingActionStore = new WaitingActionStorage('WaitingActionStore', {}, true)
