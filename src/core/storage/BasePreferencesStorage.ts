import { Preferences } from '@capacitor/preferences'
import type { JsonRecord } from './jsonRecord'
import { PersistedStore } from './PersistedStore'
import { webStorage } from './webStorage'

/** Session storage with the methods of the phone's preference store. */
const sessionPreferences = {
  get: async ({ key }: { key: string }) => ({ value: webStorage('session').get(key) }),
  set: async ({ key, value }: { key: string; value: string }) => webStorage('session').set(key, value),
}

/**
 * One JSON record in the phone's preference store, which can only be read asynchronously. Until `loaded` settles, `get`
 * only knows what was set since the app started.
 */
export class BasePreferencesStorage<Fields extends object = JsonRecord> extends PersistedStore<Fields> {
  readonly loaded: Promise<void>

  constructor(storeName: string, defaults: Partial<Fields> = {}, useSessionStorage = false) {
    super(storeName, useSessionStorage)
    this.loaded = this._load(defaults)
  }

  updateStore(record: Partial<Fields>): void {
    void this._write(record)
  }

  private async _load(defaults: Partial<Fields>): Promise<void> {
    const key = this._storeName
    /** Null when the record could not be read. */
    const text = await this._preferences.get({ key }).then(
      ({ value }) => value ?? '',
      () => null,
    )
    // Earlier versions of the app kept the record in local storage.
    const older = text === '' && !this._useSessionStorage && webStorage('local').get(key)
    this._store.load(defaults, () =>
      text === null ? null : this._getFromStorage(older || text, 'BasePreferencesStorage'),
    )
    void this._write(this._store.content as Partial<Fields>).then((isWritten) => {
      if (older && isWritten) webStorage('local').remove(key)
    })
  }

  /** Resolves to whether the record was stored. */
  private async _write(record: Partial<Fields>): Promise<boolean> {
    if (!this._store.isWritable) return false
    return this._preferences.set({ key: this._storeName, value: JSON.stringify(record) }).then(
      () => true,
      () => false,
    )
  }

  private get _preferences() {
    return this._useSessionStorage ? sessionPreferences : Preferences
  }
}
