import { ConnectionHandler, type DataID } from 'relay-runtime'

export const getMembersListId = (clubId: string): DataID =>
  ConnectionHandler.getConnectionID(clubId, 'ClubMembersConnectionLoader_members')

export const getBannedMembersListId = (clubId: string): DataID =>
  ConnectionHandler.getConnectionID(clubId, 'BannedClubMembersConnectionLoader_bannedUsers')
