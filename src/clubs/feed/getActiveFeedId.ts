import { ConnectionHandler } from 'relay-runtime'

/** Of the list of what a group has planned, for mutations and pushes that change it. */
export const getActiveFeedId = (clubId: string): string =>
  ConnectionHandler.getConnectionID(clubId, 'ClubActivityFeedActiveConnectionLoader_activeFeed')
