/** Who can see a post. */
export const PostVisibility = { EVERYONE: 'EVERYONE', FRIENDS: 'FRIENDS', ONLY_ME: 'ONLY_ME' } as const

export type PostVisibility = keyof typeof PostVisibility
