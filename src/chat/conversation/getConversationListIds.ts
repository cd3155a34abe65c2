import { ConnectionHandler } from 'relay-runtime'

/** The lists of somebody's conversations in the record store: that of the messages page and that of the share sheet. */
export const getConversationListIds = (userId: string): string[] =>
  ['MessagesPage_dmChannelsConnection', 'DmRecipients_dmChannelsConnection'].map((key) =>
    ConnectionHandler.getConnectionID(userId, key),
  )
