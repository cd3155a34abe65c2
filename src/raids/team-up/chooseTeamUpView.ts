import { findMember, type TeamUpStatus } from './status/TeamUpFragment'

/** "chat" is for those whose raid is on. */
type TeamUpView = 'start' | 'host' | 'join' | 'chat'

/**
 * Which part of team-up the person sees. Once they have started, that depends on their role in the lobby, no matter
 * what they opened the drawer for.
 */
export function chooseTeamUpView(
  { queueing, lobby }: Pick<TeamUpStatus, 'queueing' | 'lobby'>,
  userId: string,
  wantsToHost: boolean,
): TeamUpView {
  if (lobby?.lobbyStatus === 'ACTIVE') return 'chat'
  if (queueing || lobby) return findMember(lobby, userId)?.hostStatus === 'HOST' ? 'host' : 'join'
  return wantsToHost ? 'host' : 'start'
}
