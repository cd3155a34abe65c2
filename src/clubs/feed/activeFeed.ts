import { ConnectionHandler, type RecordSourceProxy } from 'relay-runtime'

/** What a group has planned, where that was ever loaded. */
const getActiveFeed = (store: RecordSourceProxy, clubId: string) => {
  const club = store.get(clubId)
  return club && ConnectionHandler.getConnection(club, 'ClubActivityFeedActiveConnectionLoader_activeFeed')
}

/** The meetup has to be loaded as a row of the feed shows it. */
export function addMeetupToClubActiveFeed(store: RecordSourceProxy, clubId: string, eventId: string): void {
  const feed = getActiveFeed(store, clubId)
  const event = store.get(eventId)
  const isThere = feed
    ?.getLinkedRecords('edges')
    ?.some((edge) => edge?.getLinkedRecord('node')?.getDataID() === eventId)
  if (!feed || !event || isThere) return
  ConnectionHandler.insertEdgeBefore(feed, ConnectionHandler.createEdge(store, feed, event, 'StoryEdge'))
}

export function removeMeetupFromClubActiveFeed(
  store: RecordSourceProxy,
  clubId: string,
  eventId: string,
): void {
  const feed = getActiveFeed(store, clubId)
  if (feed) ConnectionHandler.deleteNode(feed, eventId)
}
