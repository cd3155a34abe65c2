import {
  type Environment,
  type ReaderSelector,
  type RequestDescriptor,
  recycleNodesInto,
  type Snapshot,
  type Store,
} from 'relay-runtime'
import { refetchQuery } from './refetchQuery'

/**
 * What one component reads from the record store: a record, or a list of them. Another operation can link a record of
 * which it has loaded fewer fields than the component shows. The component's query is then sent again. Until its
 * response arrives, the record shows its earlier data, or is left out of the list.
 */
export class StoreReader {
  /** For a single record: undefined until all its fields have been there once. */
  data: unknown
  private snapshots: Snapshot[]
  private epoch: number
  /** The last complete data of each record, by its id. */
  private readonly lastComplete = new Map<string, unknown>()
  private onChange?: (data: unknown) => void
  private isFetching = false

  constructor(
    private readonly environment: Environment,
    readonly selector: ReaderSelector,
    former?: StoreReader,
  ) {
    const selectors = selector.kind === 'PluralReaderSelector' ? selector.selectors : [selector]
    // Each session has its own environment, and its data must not reach the next session.
    if (former?.environment === environment) {
      for (const { dataID } of selectors) {
        const known = former.lastComplete.get(dataID)
        if (known) this.lastComplete.set(dataID, known)
      }
    }
    this.epoch = this.readEpoch()
    this.snapshots = selectors.map((single) => environment.lookup(single))
    this.combine()
  }

  subscribe(onChange: (data: unknown) => void): () => void {
    this.onChange = onChange
    this.catchUp()
    const subscriptions = this.snapshots.map((snapshot, place) =>
      this.environment.subscribe(snapshot, (latest) => {
        this.snapshots[place] = latest
        this.combine()
        this.fetchMissingData()
      }),
    )
    this.fetchMissingData()
    return () => {
      this.onChange = undefined
      for (const subscription of subscriptions) subscription.dispose()
    }
  }

  /** The request whose response lacks a field that the component reads. */
  findIncomplete(): RequestDescriptor | undefined {
    return this.snapshots.find(({ isMissingData }) => isMissingData)?.selector.owner
  }

  private get isList(): boolean {
    return this.selector.kind === 'PluralReaderSelector'
  }

  private async fetchMissingData(): Promise<void> {
    if (this.isFetching) return
    this.isFetching = true
    for (let request = this.findIncomplete(); request && this.onChange; request = this.findIncomplete()) {
      await refetchQuery(this.environment, request)
      // Relay does not notify subscribers when a missing field turns out to be empty.
      this.catchUp()
    }
    this.isFetching = false
  }

  private combine(): void {
    const source = this.environment.getStore().getSource()
    const records = this.snapshots.flatMap(({ data, isMissingData, selector: { dataID } }) => {
      // A deleted record keeps its last data, since the component that shows it is about to be unmounted.
      if (!isMissingData && source.get(dataID)) this.lastComplete.set(dataID, data)
      return this.lastComplete.get(dataID) ?? []
    })
    const data = this.isList ? recycleNodesInto(this.data, records) : records[0]
    if (data === this.data) return
    this.data = data
    this.onChange?.(data)
  }

  /** Reads the records again if the store has changed since the last read. */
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

  /** The store's change counter, which Relay's types leave out. */
  private readEpoch(): number {
    return (this.environment.getStore() as Store & { getEpoch(): number }).getEpoch()
  }
}
