import type { Environment, ReaderSelector, RequestDescriptor, Snapshot, Store } from 'relay-runtime'
import { recycleNodesInto } from 'relay-runtime'
import { refetchQuery } from './refetchQuery'

/**
 * What one component reads from the record store: a record, or a list of them. Another operation can link a record of
 * which it has read less than the component shows. Such a one stays as it was, or out of the list, and the component's
 * query is asked again.
 */
export class StoreReader {
  private snapshots: Snapshot[]
  private epoch: number
  /** Each record's data by its id, as it was when nothing of it was missing. */
  private readonly whole = new Map<string, unknown>()
  private records: unknown[] = []
  private readonly isList: boolean
  private isListenedTo = false
  private isFilling = false

  constructor(
    private readonly environment: Environment,
    selector: ReaderSelector,
    former?: StoreReader,
  ) {
    const selectors = selector.kind === 'PluralReaderSelector' ? selector.selectors : [selector]
    this.isList = selector.kind === 'PluralReaderSelector'
    // Nothing of one session reaches the next.
    if (former?.environment === environment) {
      for (const { dataID } of selectors) {
        // A component of one record shows the former one until the present one is whole.
        const known = former.whole.get(dataID) ?? (this.isList ? undefined : former.records[0])
        if (known) this.whole.set(dataID, known)
      }
    }
    this.epoch = this.readEpoch()
    this.snapshots = selectors.map((single) => environment.lookup(single))
    this.combine()
  }

  /** Undefined while nothing whole is known of the one record. */
  read = (): unknown => (this.isList ? this.records : this.records[0])

  subscribe = (onChange: () => void): (() => void) => {
    this.catchUp()
    const subscriptions = this.snapshots.map((snapshot, place) =>
      this.environment.subscribe(snapshot, (latest) => {
        this.snapshots[place] = latest
        if (this.combine()) onChange()
        this.fillHoles()
      }),
    )
    this.isListenedTo = true
    this.fillHoles()
    return () => {
      this.isListenedTo = false
      for (const subscription of subscriptions) subscription.dispose()
    }
  }

  /** The question whose answer lacks something. */
  findHole(): RequestDescriptor | undefined {
    return this.snapshots.find(({ isMissingData }) => isMissingData)?.selector.owner
  }

  private async fillHoles(): Promise<void> {
    if (this.isFilling) return
    this.isFilling = true
    for (let hole = this.findHole(); hole && this.isListenedTo; hole = this.findHole()) {
      await refetchQuery(this.environment, hole)
    }
    this.isFilling = false
  }

  /** Says whether the component has something else to show. */
  private combine(): boolean {
    const records = this.snapshots.flatMap(({ data, isMissingData, selector: { dataID } }) => {
      // A deleted record has no data, and whoever shows it is about to go.
      if (data && !isMissingData) this.whole.set(dataID, data)
      return this.whole.get(dataID) ?? []
    })
    const { length } = this.records
    if (records.length === length && records.every((record, place) => record === this.records[place])) {
      return false
    }
    this.records = records
    return true
  }

  /** The store may have changed since the component was drawn. */
  private catchUp(): void {
    const epoch = this.readEpoch()
    if (epoch === this.epoch) return
    this.epoch = epoch
    this.snapshots = this.snapshots.map(({ data, selector }) => {
      const latest = this.environment.lookup(selector)
      return { ...latest, data: recycleNodesInto(data, latest.data) }
    })
    this.combine()
  }

  /** Relay's types leave out how it counts the changes. */
  private readEpoch(): number {
    return (this.environment.getStore() as Store & { getEpoch(): number }).getEpoch()
  }
}
