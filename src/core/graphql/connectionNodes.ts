import { ConnectionHandler, type Environment, type StoreUpdater } from 'relay-runtime'
import { clearResponseCache, commitPush } from './createGraphQLEnvironment'

/** A list's id contains the key of its `@connection`, which ends with the name of the field. */
function changeList(environment: Environment, connectionId: string, updater: StoreUpdater): void {
  const [, field] = connectionId.match(/_([^_]+)_connection/)!
  commitPush(environment, [field!], updater)
  clearResponseCache(environment)
}

const insertNode =
  (insertEdge: typeof ConnectionHandler.insertEdgeBefore) =>
  (environment: Environment, connectionId: string, nodeId: string, edgeTypeName: string): void => {
    changeList(environment, connectionId, (store) => {
      const connection = store.get(connectionId)
      const node = store.get(nodeId)
      const isListed = connection
        ?.getLinkedRecords('edges')
        ?.some((edge) => edge?.getLinkedRecord('node')?.getDataID() === nodeId)
      if (!connection || !node || isListed) return
      insertEdge(connection, ConnectionHandler.createEdge(store, connection, node, edgeTypeName))
    })
  }

/**
 * For a push, these do what Relay's directives of the same names do for a mutation: they add a node to a list or remove
 * it. A list that was never loaded stays as it is. Fetch a new node first, with the fragment of the list's rows. The
 * response cache is cleared, since it may hold the old list. `ConnectionHandler.getConnectionID` returns the list's id.
 */
export const prependNode = insertNode(ConnectionHandler.insertEdgeBefore)
export const appendNode = insertNode(ConnectionHandler.insertEdgeAfter)

export function deleteEdge(environment: Environment, connectionId: string, nodeId: string): void {
  changeList(environment, connectionId, (store) => {
    const connection = store.get(connectionId)
    if (connection) ConnectionHandler.deleteNode(connection, nodeId)
  })
}
