/** The club that holds a meetup at an object of the map. */
export interface FormClub {
  id: string
  name: string
  memberCount: number
  avatarUrl?: string | null
  /** Marks of the community programmes. */
  badges: readonly string[]
  createdByCommunityAmbassador: boolean
}
