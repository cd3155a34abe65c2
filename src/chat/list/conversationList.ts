import { ConnectionHandler, type RecordProxy, type RecordSourceProxy } from 'relay-runtime'
import { getConversationListId } from './getConversationListId'

/** The signed-in person's list of conversations, if something has loaded it. */
export function findConversationList(store: RecordSourceProxy): RecordProxy | undefined {
  const me = store.getRoot().getLinkedRecord('me')
  return (me && store.get(getConversationListId(me.getDataID()))) ?? undefined
}

/** Moves conversations to the top of the list, the last one first, and returns those that are not loaded in it. */
export function putFirst(store: RecordSourceProxy, channelIds: readonly string[]): readonly string[] {
  const list = findConversationList(store)
  if (!list || !channelIds.length) return channelIds
  const moved = new Map<string, RecordProxy>()
  // One pass for all of them, since the list can be long.
  const others = (list.getLinkedRecords('edges') ?? []).filter((edge) => {
    const id = edge.getLinkedRecord('node')?.getDataID()
    if (!id || !channelIds.includes(id)) return true
    moved.set(id, edge)
    return false
  })
  const first = channelIds.flatMap((id) => moved.get(id) ?? []).reverse()
  list.setLinkedRecords([...first, ...others], 'edges')
  return channelIds.filter((id) => !moved.has(id))
}

/** Moves a conversation to the top, even if it was not in the list. Its record has to contain what a row shows. */
export function insertFirst(store: RecordSourceProxy, channelId: string): void {
  const list = findConversationList(store)
  const channel = store.get(channelId)
  if (!list || !channel || !putFirst(store, [channelId]).length) return
  ConnectionHandler.insertEdgeBefore(list, ConnectionHandler.createEdge(store, list, channel, 'ChannelEdge'))
}

export function removeConversation(store: RecordSourceProxy, channelId: string): void {
  const list = findConversationList(store)
  if (list) ConnectionHandler.deleteNode(list, channelId)
}
