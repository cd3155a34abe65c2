import type { RecordProxy, RecordSourceProxy } from 'relay-runtime'

/**
 * Changes the list of all channels of a club, if it has been loaded. The club's page has a list of its own, in pages.
 */
export function changeClubChannels(
  store: RecordSourceProxy,
  clubId: string,
  change: (channels: RecordProxy[]) => RecordProxy[],
): void {
  const root = store.getRoot()
  const channels = root.getLinkedRecords('clubChannels', { clubId })
  if (channels) root.setLinkedRecords(change(channels), 'clubChannels', { clubId })
}
