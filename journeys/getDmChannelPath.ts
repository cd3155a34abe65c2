/** Where a conversation opens. Inside Grimhollow, that leads on to the game's own messages. */
export const getDmChannelPath = (channelId: string): string => `/messages/channel/${channelId}`
