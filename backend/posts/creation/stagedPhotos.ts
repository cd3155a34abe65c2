export interface StagedPhoto {
  id: string
  /** Its path below "/images/". */
  picture: string
  /** What a game has drawn over the photo, with the photo beneath. */
  overlaid?: { id: string; picture: string }
  /** Whether people can see it. */
  isReady: boolean
}

/** The photos that games have sent ahead. Any others have been lost on their way. */
export const createStagedPhotos = (): StagedPhoto[] => [
  { id: 'boat', picture: 'places/boat/harbour', isReady: false },
  {
    id: 'bench',
    picture: 'places/bench/bench',
    overlaid: { id: 'card', picture: 'drawings/post-catch-card' },
    isReady: false,
  },
]
