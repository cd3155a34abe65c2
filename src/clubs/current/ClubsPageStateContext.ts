import { createContext, useContext } from 'react'

/** Which of their groups the person is looking at. */
export interface ClubsPageState {
  /** The groups that they are in, as far as they have loaded. */
  clubIds: readonly string[]
  currentClubId: string | null
  /** Whether the page's address names it. Otherwise, it is the one from the last visit, or else the first. */
  isAddressed: boolean
  /** Also puts the group into the address, in place of the previous one. */
  changeCurrentClub(clubId: string): void
  clearCurrentClub(): void
  /** Removes a group that the person is no longer in from all lists. If it was open, the first of the others opens. */
  removeClub(clubId: string): void
  /** Opens the pane for creating a group. */
  showCreateClub(): void
}

const nothing = () => {}

export const ClubsPageStateContext = createContext<ClubsPageState>({
  clubIds: [],
  currentClubId: null,
  isAddressed: false,
  changeCurrentClub: nothing,
  clearCurrentClub: nothing,
  removeClub: nothing,
  showCreateClub: nothing,
})

/** Outside the pages that show groups, there are none, and the functions do nothing. */
export const useClubsPageState = (): ClubsPageState => useContext(ClubsPageStateContext)
