/** The club that a meetup at a map object belongs to. */
export interface FormClub {
  id: string
  name: string
  memberCount: number
  avatarUrl?: string | null
  /** The badges of community programmes that the club has. */
  badges: readonly string[]
  createdByCommunityAmbassador: boolean
}
