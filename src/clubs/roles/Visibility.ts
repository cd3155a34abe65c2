/** Who can see a club or a meetup. */
export const Visibility = { PUBLIC: 'public', PRIVATE: 'private' } as const
