import { ConnectionHandler } from 'relay-runtime'

/** The id of the list of all groups that the person is in. */
export const getMyClubsId = (userId: string): string =>
  ConnectionHandler.getConnectionID(userId, 'ClubListForLayoutV2_memberOf')
