import { webStorage } from '../storage/webStorage'

const storage = webStorage('local')

/** Who used the signed-in app last on this device. Nobody, once they have logged out. */
export const lastPerson = {
  getId: (): string => storage.get('lastPersonId') ?? '',

  remember(id: string): void {
    storage.set('lastPersonId', id)
    storage.remove('lastPersonAddress')
  },

  /** The address at which the app closed to them: the next person must not begin there. */
  getAddress: (): string => storage.get('lastPersonAddress') ?? '',
  leaveAt: (address: string): void => storage.set('lastPersonAddress', address),

  forget(): void {
    storage.remove('lastPersonId')
    storage.remove('lastPersonAddress')
  },
}
