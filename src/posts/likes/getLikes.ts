interface Reaction {
  readonly me: boolean
  readonly count: number
  readonly emoji: { readonly name: string }
}

/** The reaction that counts as a like. */
export const LIKE_REACTION_EMOJI = 'heart'

/** How many people like a post, and whether the signed-in person is one of them. */
export const getLikes = (reactions: readonly Reaction[]): Pick<Reaction, 'me' | 'count'> =>
  reactions.find(({ emoji }) => emoji.name === LIKE_REACTION_EMOJI) ?? { me: false, count: 0 }
