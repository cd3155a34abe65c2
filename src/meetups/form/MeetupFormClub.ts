/** The group that holds a meetup. */
export interface MeetupFormClub {
  id: string
  name: string
  /** The code of its game. */
  game: string
  isPublic: boolean
}
