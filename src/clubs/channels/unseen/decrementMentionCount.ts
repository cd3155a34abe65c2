import type { RecordSourceProxy } from 'relay-runtime'

const FIELD = 'unreadMentionsCount'

/** Call this when a text channel has been read: its mentions no longer count, neither there nor on the tab bar. */
export function decrementMentionCount(store: RecordSourceProxy, channelId: string): void {
  const root = store.getRoot()
  const channel = store.get(channelId)
  const all = root.getValue(FIELD)
  if (typeof all === 'number') root.setValue(Math.max(0, all - Number(channel?.getValue(FIELD) ?? 0)), FIELD)
  channel?.setValue(0, FIELD)
}
