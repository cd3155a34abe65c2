/** The group that is open needs no dot: its own page shows what is new. */
export const clubShowsUnreadDot = (
  isSelected: boolean,
  hasChannelUnread: boolean,
  hasUnseenMeetups: boolean,
): boolean => !isSelected && (hasChannelUnread || hasUnseenMeetups)
