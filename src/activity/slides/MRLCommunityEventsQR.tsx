interface Props {
  /** Of all that the game holds, unless one is given. */
  liveEventId?: string
}

/** The meetups of a game's community that are near. */
export default function MRLCommunityEventsQR(_props: Props) {
  return null
}
