import { createContext, useContext } from 'react'

/** Which of their groups a person looks at. */
export interface ClubsPageState {
  /** Of the groups that they are in, as far as those are loaded. */
  clubIds: readonly string[]
  currentClubId: string | null
  /** Whether the page's address names it. Otherwise it is the one of the last visit, or the first of all. */
  isAddressed: boolean
  /** The address then names it, in place of the one before. */
  changeCurrentClub(clubId: string): void
  clearCurrentClub(): void
  /** Takes a group that the person is no longer in out of all lists, and goes on to the first of the others. */
  loseClub(clubId: string): void
  /** Opens the pane in which a group is made. */
  showCreateClub(): void
}

const nothing = () => {}

export const ClubsPageStateContext = createContext<ClubsPageState>({
  clubIds: [],
  currentClubId: null,
  isAddressed: false,
  changeCurrentClub: nothing,
  clearCurrentClub: nothing,
  loseClub: nothing,
  showCreateClub: nothing,
})

/** Outside the pages that show groups, nothing happens. */
export const useClubsPageState = (): ClubsPageState => useContext(ClubsPageStateContext)
