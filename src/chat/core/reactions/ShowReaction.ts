import type { RecordSourceProxy } from 'relay-runtime'

/**
 * Writes a reaction into the record store, at first without the server's count. Only posts have their reactions there:
 * an open chat keeps its own messages.
 */
export type ShowReaction = (store: RecordSourceProxy, count?: number) => void
