import { type MutableRecordSource, Store } from 'relay-runtime'

/**
 * After `invalidateStore`, Relay calls everything stale, including what was never loaded. A store without that history
 * looks at the records themselves.
 */
export class RecordStore extends Store {
  override check(...query: Parameters<Store['check']>) {
    const availability = super.check(...query)
    if (availability.status !== 'stale') return availability
    const { status } = new Store(this.getSource() as MutableRecordSource).check(...query)
    return status === 'missing' ? { status } : availability
  }
}
