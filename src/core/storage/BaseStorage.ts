import type { JsonRecord } from './jsonRecord'
import { PersistedStore } from './PersistedStore'
import { webStorage } from './webStorage'

/** One JSON record in the page's own storage, read when the store is created and written on every change. */
export class BaseStorage<Fields extends object = JsonRecord> extends PersistedStore<Fields> {
  constructor(storeName: string, defaults: Partial<Fields> = {}, useSessionStorage = false) {
    super(storeName, useSessionStorage)
    this._store.load(defaults, () => this._getFromStorage(this._area.get(storeName), 'BaseStorage'))
    this.updateStore(this._store.content as Partial<Fields>)
  }

  updateStore(record: Partial<Fields>): void {
    this._area.set(this._storeName, JSON.stringify(record))
  }

  private get _area() {
    return webStorage(this._useSessionStorage ? 'session' : 'local')
  }
}
