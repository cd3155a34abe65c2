/** The club that holds a meetup at an object of the map. */
export interface FormClub {
  id: string
  name: string
  memberCount: number
  avatarUrl?: string | null
  /** The badges of community programmes that the club has. */
  badges: readonly string[]
  createdByCommunityAmbassador: boolean
}
