import { ConnectionHandler } from 'relay-runtime'

/** The record that holds the list of channels on a club's page. */
export const getClubChannelsId = (clubId: string): string =>
  ConnectionHandler.getConnectionID(clubId, 'ClubChannelsConnectionLoader_channels')
