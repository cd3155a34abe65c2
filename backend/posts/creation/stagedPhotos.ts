export interface StagedPhoto {
  id: string
  /** Its path below "/images/". */
  picture: string
  /** What a game has drawn over the photo, with the photo beneath. */
  overlaid?: { id: string; picture: string }
  /** People can see it. */
  isReady: boolean
}

/** The photos that games have sent ahead. One that isn't among them has been lost on its way. */
export const createStagedPhotos = (): StagedPhoto[] => [
  { id: 'harbour-at-dawn', picture: 'places/harbour-at-dawn/harbour', isReady: false },
  {
    id: 'empty-bench',
    picture: 'places/empty-bench/bench',
    overlaid: { id: 'bench-with-morlet', picture: 'drawings/post-catch-card' },
    isReady: false,
  },
]
