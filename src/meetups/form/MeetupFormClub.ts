/** The group that holds a meetup. */
export interface MeetupFormClub {
  id: string
  name: string
  /** The code of its game. */
  game: string
  /** Whether anybody can see the meetup. An existing one stays as it is when its group becomes private. */
  isPublic: boolean
}
