import { ConnectionHandler, type RecordProxy, type RecordSourceProxy } from 'relay-runtime'
import { getConversationListId } from './getConversationListId'

/** The signed-in person's list of conversations, if something has loaded it. */
export function findConversationList(store: RecordSourceProxy): RecordProxy | undefined {
  const me = store.getRoot().getLinkedRecord('me')
  return (me && store.get(getConversationListId(me.getDataID()))) ?? undefined
}

/** Moves a conversation to the top of the list. Gives false if it was not in it, which can have further pages. */
export function putFirst(store: RecordSourceProxy, channelId: string): boolean {
  const list = findConversationList(store)
  const edges = list?.getLinkedRecords('edges') ?? []
  const edge = edges.find((edge) => edge?.getLinkedRecord('node')?.getDataID() === channelId)
  if (!list || !edge) return false
  if (edge !== edges[0]) list.setLinkedRecords([edge, ...edges.filter((other) => other !== edge)], 'edges')
  return true
}

/** Also takes in one that was not in the list. Its record has to hold what a row shows. */
export function insertFirst(store: RecordSourceProxy, channelId: string): void {
  const list = findConversationList(store)
  const channel = store.get(channelId)
  if (!list || !channel || putFirst(store, channelId)) return
  ConnectionHandler.insertEdgeBefore(list, ConnectionHandler.createEdge(store, list, channel, 'ChannelEdge'))
}

export function removeConversation(store: RecordSourceProxy, channelId: string): void {
  const list = findConversationList(store)
  if (list) ConnectionHandler.deleteNode(list, channelId)
}
