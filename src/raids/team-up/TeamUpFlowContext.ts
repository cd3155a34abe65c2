import { createContext, useContext } from 'react'
import type { TeamUpStatus } from './status/TeamUpFragment'

/** What the screens of the drawer share. */
export interface TeamUpFlow {
  userId: string
  status: TeamUpStatus
  /** Asks where the person stands, unless that is being asked already. */
  refetchMrlRaidLobbyStatus(): void
  /**
   * Does something that changes where the person stands. If it fails, they are told. What was being asked meanwhile is
   * asked anew, since the answer may be from before.
   */
  attempt(name: string, deed: () => Promise<unknown>): Promise<void>
  /** The person waits for somebody who hosts a raid. */
  joinQueue(): Promise<void>
  /** Takes the person out of the queue and the lobby. */
  leaveQueue(leavingSource: string): Promise<void>
  /** The person does not answer the others, but leaves them. */
  leaveLobby(leavingSource: string): Promise<void>
}

export const TeamUpFlowContext = createContext<TeamUpFlow | null>(null)

/** Only for what stands in the drawer. */
export const useTeamUpFlow = (): TeamUpFlow => useContext(TeamUpFlowContext)!
