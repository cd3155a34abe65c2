import { expect, it } from 'vitest'
import { judgeEligibility } from './judgeEligibility'

const FRIENDS = 'CAN_NOT_USE_TEAM_UP_YOU_HAVE_TOO_MANY_FRIENDS'
const ACCOUNT = 'CAN_NOT_USE_TEAM_UP_YOU_MUST_HAVE_A_MRL_ACCOUNT'
const LEVEL = 'CAN_NOT_USE_TEAM_UP_YOU_MUST_BE_LEVEL_FIVE_OR_HIGHER'
const BARRED = 'CAN_NOT_USE_TEAM_UP_YOU_MUST_BE_ABLE_TO_RAID_IN_MRL'
const LIMIT = 'CAN_NOT_USE_TEAM_UP_YOU_HAVE_HIT_YOUR_DAILY_RAID_LIMIT'

it.each([
  [5, 'ELIGIBLE', 'ANYTHING_ELSE', 'host, host from afar, join', ''],
  [4, 'ELIGIBLE', 'ELIGIBLE', 'join', FRIENDS],
  [0, 'ELIGIBLE', 'ELIGIBLE', '', FRIENDS],
  [-1, 'ELIGIBLE', 'ELIGIBLE', '', FRIENDS],
  [5, 'DAILY_LIMIT', 'ELIGIBLE', 'host from afar', LIMIT],
  [5, 'ELIGIBLE', 'DAILY_LIMIT', 'host', LIMIT],
  [5, 'PLAYER_BELOW_MINIMUM_LEVEL', 'PLAYER_BELOW_MINIMUM_LEVEL', '', LEVEL],
  [5, 'PLAYER_BELOW_MINIMUM_LEVEL', 'INACCESSIBLE', '', BARRED],
  [0, 'PLAYER_NOT_FOUND', 'ELIGIBLE', '', ACCOUNT],
])(
  'with room for %i friends, %s at the gym and %s from afar, people may %j',
  (room, local, remote, rights, key) => {
    const { canLocallyHostTeamUp, canRemotelyHostTeamUp, canJoinTeamUp, errorMessageKey } = judgeEligibility({
      mrlRaidEligibility: { local, remote },
      friendCount: { maxFriends: 400, crossGameFriendCount: 400 - room },
    })
    const given = [
      canLocallyHostTeamUp && 'host',
      canRemotelyHostTeamUp && 'host from afar',
      canJoinTeamUp && 'join',
    ]
    expect([given.filter(Boolean).join(', '), errorMessageKey]).toEqual([rights, key])
  },
)
