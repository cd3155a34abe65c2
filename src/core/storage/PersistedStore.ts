import { EventEmitter } from '../events/EventEmitter'
import { logError } from '../reporting/logError'
import { type JsonRecord, mergeInto, parseRecord } from './jsonRecord'
import { SharedRecord } from './SharedRecord'

type Subscriber<Fields, Key extends keyof Fields> = (
  value: Fields[Key] | undefined,
  record: Partial<Fields>,
) => void

const records = new Map<string, SharedRecord>()

/** What both kinds of stores have in common: a named JSON record, written as a whole on every change. */
export abstract class PersistedStore<Fields extends object> {
  protected readonly _store: SharedRecord
  private readonly _subscriptions = new EventEmitter()

  constructor(
    protected readonly _storeName: string,
    protected readonly _useSessionStorage: boolean,
  ) {
    this._store = records.get(_storeName) ?? new SharedRecord()
    records.set(_storeName, this._store)
  }

  get<Key extends keyof Fields & string>(key: Key): Fields[Key] | undefined {
    const { content } = this._store
    return Object.hasOwn(content, key) ? (content[key] as Fields[Key]) : undefined
  }

  /** The whole record, once it has been read. */
  getStore(): Partial<Fields> | undefined {
    return this._store.isLoaded ? (this._store.content as Partial<Fields>) : undefined
  }

  /** Merges the value into the stored one. `undefined` leaves the stored one as it is. */
  set<Key extends keyof Fields & string>(key: Key, value: Fields[Key] | undefined): Partial<Fields> {
    const text = JSON.stringify({ [key]: value })
    const record = this._change((content) => mergeInto(content, parseRecord(text)))
    this._subscriptions.dispatch(key, value, record)
    return record
  }

  remove(key: keyof Fields & string): Partial<Fields> {
    const record = this._change((content) => delete content[key])
    this._subscriptions.dispatch(key, undefined, record)
    return record
  }

  /** Empties the record without notifying subscribers. The defaults return at the next start. */
  clear(): void {
    this._change((content) => {
      for (const key of Object.keys(content)) delete content[key]
    })
  }

  /** Writes a record to the device without changing the one in memory. */
  abstract updateStore(record: Partial<Fields>): void

  subscribe<Key extends keyof Fields & string>(key: Key, callback: Subscriber<Fields, Key>): void {
    this._subscriptions.on(key, callback)
  }

  unsubscribe<Key extends keyof Fields & string>(key: Key, callback: Subscriber<Fields, Key>): void {
    this._subscriptions.off(key, callback)
  }

  /** Called before each change, for stores that other tabs write to as well. */
  protected _catchUp(): void {}

  /** Parses a record from the device. An unreadable one is reported and counts as empty. */
  protected _getFromStorage(text: string | null, file: string): JsonRecord {
    try {
      return text ? parseRecord(text) : {}
    } catch (error) {
      logError('JSON.parse', '_getFromStorage', file, error)
      return {}
    }
  }

  private _change(change: (content: JsonRecord) => void): Partial<Fields> {
    this._catchUp()
    this._store.change(change)
    const record = this._store.content as Partial<Fields>
    if (this._store.isLoaded) this.updateStore(record)
    return record
  }
}
