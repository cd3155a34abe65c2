/** What a channel adds to the dot of its group. Muting it silences its messages, but not mentions of the person. */
export function channelUnreadCount(
  unseen: 0 | 1,
  mentions: number,
  isMuted: boolean,
  notificationLevel: string,
): number {
  const countsUnseen = !isMuted && (notificationLevel === 'all' || notificationLevel === 'unset')
  const countsMentions = isMuted || notificationLevel !== 'none'
  return (countsUnseen ? unseen : 0) + (countsMentions ? mentions : 0)
}
