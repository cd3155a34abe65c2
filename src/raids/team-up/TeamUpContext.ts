import { createContext, useContext } from 'react'

interface TeamUpDrawerState {
  isTeamUpOpen: boolean
  /** The gym on the map whose raid the person wanted to host when they opened the drawer. */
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

/** The first tab's drawer, where people find others for a raid. */
export const useTeamUpDrawer = (): TeamUpDrawerState => useContext(TeamUpContext)
