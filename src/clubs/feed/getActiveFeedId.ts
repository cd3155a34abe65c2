import { ConnectionHandler } from 'relay-runtime'

/** The Relay id of a group's list of meetups, for mutations and pushes that change it. */
export const getActiveFeedId = (clubId: string): string =>
  ConnectionHandler.getConnectionID(clubId, 'ClubActivityFeedActiveConnectionLoader_activeFeed')
