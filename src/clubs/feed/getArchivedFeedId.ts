import { ConnectionHandler } from 'relay-runtime'

/** The Relay id of a group's list of meetups that are over. */
export const getArchivedFeedId = (clubId: string): string =>
  ConnectionHandler.getConnectionID(clubId, 'ClubActivityFeedArchivedConnectionLoader_archivedFeed')
