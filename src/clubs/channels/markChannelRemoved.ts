import type { RecordSourceProxy } from 'relay-runtime'

/** Tells the page of a text channel, if it is open, that there is no such channel any more. */
export const markChannelRemoved = (store: RecordSourceProxy, channelId: string): unknown =>
  store.getRoot().setValue(null, 'channel', { id: channelId })
