import { ConnectionHandler } from 'relay-runtime'

/** The id of the list of all groups in which the person is. */
export const getMyClubsId = (userId: string): string =>
  ConnectionHandler.getConnectionID(userId, 'ClubListForLayoutV2_memberOf')
