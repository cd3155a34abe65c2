import { ConnectionHandler, type DataID } from 'relay-runtime'

/** The person's list of conversations in the record store. All screens that load it share it. */
export const getConversationListId = (userId: string): DataID =>
  ConnectionHandler.getConnectionID(userId, 'DmConnectionLoader_dmChannelsConnection')
