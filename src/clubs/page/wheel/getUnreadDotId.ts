/** The id of the element that says that there is something new in a group, if there is. */
export const getUnreadDotId = (clubId: string): string => `club-unread-${clubId}`
