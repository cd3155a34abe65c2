/** The address of a conversation. Inside Grimhollow, it leads on to the game's own messages. */
export const getDmChannelPath = (channelId: string): string => `/messages/channel/${channelId}`
