import { BaseStorage } from '../storage/BaseStorage'
import type { ClientAction } from './ClientAction'

class WaitingActionStorage extends BaseStorage<{ actions: ClientAction[] }> {
  add = (action: ClientAction): void => void this.set('actions', [...(this.get('actions') ?? []), action])

  /** In the order of adding. They are given once. */
  takeAll(): ClientAction[] {
    const actions = this.get('actions') ?? []
    this.remove('actions')
    return actions
  }
}

/** What people do before they sign in. It outlives the way over a provider's page, which ends this one. */
export const WaitingActionStore = new WaitingActionStorage('WaitingActionStore', {}, true)
