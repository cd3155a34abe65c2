import { createContext, useContext } from 'react'
import type { TeamUpStatus } from './status/TeamUpFragment'

/** What the screens of the drawer share. */
export interface TeamUpFlow {
  userId: string
  status: TeamUpStatus
  /** Asks for the person's status, unless that is being asked for already. */
  refetchMrlRaidLobbyStatus(): void
  /**
   * Runs something that changes the person's status, and tells them if it fails. If the status was being asked for
   * meanwhile, it is asked for again, since the response may be outdated.
   */
  attempt(name: string, action: () => Promise<unknown>): Promise<void>
  /** Puts the person into the queue for a raid that somebody else hosts. */
  joinQueue(): Promise<void>
  /** Takes the person out of the queue and the lobby. */
  leaveQueue(leavingSource: string): Promise<void>
  /** Takes the person out of the lobby, without accepting the others. */
  leaveLobby(leavingSource: string): Promise<void>
}

export const TeamUpFlowContext = createContext<TeamUpFlow | null>(null)

/** Only for components inside the drawer. */
export const useTeamUpFlow = (): TeamUpFlow => useContext(TeamUpFlowContext)!
