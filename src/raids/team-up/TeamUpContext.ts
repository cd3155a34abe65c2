import { createContext, useContext } from 'react'

interface TeamUpDrawerState {
  isTeamUpOpen: boolean
  /** The gym on the map whose raid the person has wanted to host when they have opened the drawer. */
  initialRaidToHostMapObjectId: string | null
  showTeamUp(): void
  showTeamUpWithIntentToHostRaid(mapObjectId: string): void
  hideTeamUp(): void
}

export const TeamUpContext = createContext<TeamUpDrawerState>({
  isTeamUpOpen: false,
  initialRaidToHostMapObjectId: null,
  showTeamUp: () => {},
  showTeamUpWithIntentToHostRaid: () => {},
  hideTeamUp: () => {},
})

/** The drawer of the first tab in which people find others for a raid. */
export const useTeamUpDrawer = (): TeamUpDrawerState => useContext(TeamUpContext)
