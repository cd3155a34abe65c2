import type { TextKey } from '@/core/i18n/TextKey'

/** How many new friends a host can get from one raid. */
const FRIENDS_OF_HOST = 5

/** Why Morletta doesn't let somebody take part in raids. */
const OBJECTIONS = new Map<string, TextKey>([
  ['PLAYER_NOT_FOUND', 'CAN_NOT_USE_TEAM_UP_YOU_MUST_HAVE_A_MRL_ACCOUNT'],
  ['PLAYER_BELOW_MINIMUM_LEVEL', 'CAN_NOT_USE_TEAM_UP_YOU_MUST_BE_LEVEL_FIVE_OR_HIGHER'],
  ['INACCESSIBLE', 'CAN_NOT_USE_TEAM_UP_YOU_MUST_BE_ABLE_TO_RAID_IN_MRL'],
  ['DAILY_LIMIT', 'CAN_NOT_USE_TEAM_UP_YOU_HAVE_HIT_YOUR_DAILY_RAID_LIMIT'],
])

interface Player {
  /** At the gym, and with a remote pass. */
  readonly mrlRaidEligibility: { readonly local: string; readonly remote: string }
  readonly friendCount: { readonly crossGameFriendCount: number; readonly maxFriends: number }
}

export interface TeamUpEligibility {
  /** At the gym. */
  canLocallyHostTeamUp: boolean
  /** With a remote pass. */
  canRemotelyHostTeamUp: boolean
  canJoinTeamUp: boolean
  /** Why something is not possible. Empty when everything is. */
  errorMessageKey: TextKey | ''
}

/** What somebody may do in team-up. Playing together makes people friends, so they also need room for more friends. */
export function judgeEligibility({ mrlRaidEligibility, friendCount }: Player): TeamUpEligibility {
  const room = friendCount.maxFriends - friendCount.crossGameFriendCount
  const local = OBJECTIONS.get(mrlRaidEligibility.local)
  const remote = OBJECTIONS.get(mrlRaidEligibility.remote)
  const isFull = room < FRIENDS_OF_HOST
  return {
    canLocallyHostTeamUp: !isFull && !local,
    canRemotelyHostTeamUp: !isFull && !remote,
    canJoinTeamUp: room >= 1 && !local && !remote,
    errorMessageKey: remote ?? local ?? (isFull ? 'CAN_NOT_USE_TEAM_UP_YOU_HAVE_TOO_MANY_FRIENDS' : ''),
  }
}
