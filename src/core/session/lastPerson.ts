import { webStorage } from '../storage/webStorage'

const storage = webStorage('local')

/** The person who last used the signed-in app on this device. Nobody, once they have logged out. */
export const lastPerson = {
  getId: (): string => storage.get('lastPersonId') ?? '',

  remember: (id: string): void => storage.set('lastPersonId', id),
  forget: (): void => storage.remove('lastPersonId'),
}
