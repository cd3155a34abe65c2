/** The element that tells of something new in a group, if there is. */
export const getUnreadDotId = (clubId: string): string => `club-unread-${clubId}`
