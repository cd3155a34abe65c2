/** Whose actions somebody is notified of, or who is notified of theirs. */
export const NotificationScope = { NONE: 'none', FRIENDS: 'friends', ANYONE: 'anyone' } as const
