import type { JsonRecord } from './jsonRecord'
import { PersistedStore } from './PersistedStore'
import { webStorage } from './webStorage'

/** One JSON record in the page's own storage, read when the store is created and written on every change. */
export class BaseStorage<Fields extends object = JsonRecord> extends PersistedStore<Fields> {
  constructor(storeName: string, defaults: Partial<Fields> = {}, useSessionStorage = false) {
    super(storeName, useSessionStorage)
    this._store.load(defaults, () => this.readStored())
    this.updateStore(this._store.content as Partial<Fields>)
  }

  /** The record as it is on the device. Another tab may have changed it since this page read it. */
  readStored(): JsonRecord & Partial<Fields> {
    return this._getFromStorage(this._area.get(this._storeName), 'BaseStorage') as JsonRecord &
      Partial<Fields>
  }

  updateStore(record: Partial<Fields>): void {
    this._area.set(this._storeName, JSON.stringify(record))
    this._store.storedText = this._area.get(this._storeName)
  }

  /** Otherwise, the next write would undo what another tab has stored since. */
  protected override _catchUp(): void {
    const text = this._area.get(this._storeName)
    if (text && text !== this._store.storedText)
      this._store.content = this._getFromStorage(text, 'BaseStorage')
  }

  private get _area() {
    return webStorage(this._useSessionStorage ? 'session' : 'local')
  }
}
