type StoreRecord = Record<string, unknown>

/** One JSON record on the device, read when the store is created and written on every change. */
export class BaseStorage<Record extends object = StoreRecord> {
  private record: Partial<Record>

  constructor(
    private readonly storeName: string,
    defaults: Partial<Record> = {},
  ) {
    this.record = { ...defaults, ...JSON.parse(localStorage.getItem(storeName) ?? '{}') }
  }

  get<Key extends keyof Record & string>(key: Key): Record[Key] | undefined {
    return this.record[key]
  }

  set<Key extends keyof Record & string>(key: Key, value: Record[Key]): Partial<Record> {
    this.record[key] = value
    localStorage.setItem(this.storeName, JSON.stringify(this.record))
    return this.record
  }
}
