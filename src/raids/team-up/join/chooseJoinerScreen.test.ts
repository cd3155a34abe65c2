import { expect, it } from 'vitest'
import { chooseJoinerScreen } from './chooseJoinerScreen'

const OFFER = { step: 2 }
const FINDING = 'FINDING_A_RAID_GROUP_FOR_YOU'

it.each([
  ['queueing', 1, FINDING, 'JoinerFindRaidQueue'],
  ['queueing, the host has declined', 3, 'SORRY_THE_HOST_DECLINED', 'JoinerHostDeclined'],
  ['PENDING_JOINERS', OFFER],
  ['PENDING_HOST', OFFER],
  ['SEARCHING', OFFER],
  ['PENDING_JOINERS, not yet a member', OFFER],
  ['PENDING_JOINERS, accepted', 2, 'WAITING_FOR_OTHERS_TO_JOIN', 'JoinerPendingJoiners'],
  ['PENDING_HOST, accepted', 3, 'WAITING_FOR_THE_HOST_TO_ACCEPT', undefined],
  ['SEARCHING, accepted', 3, 'WAITING_FOR_OTHERS_TO_JOIN', 'JoinerPendingExtraJoiners'],
  ['PENDING', 3, FINDING, 'JoinerFindRaidQueue'],
  ['PENDING_HOST, accepted, without a gym', 3, FINDING, 'JoinerFindRaidQueue'],
] as const)('%s', (situation, ...expected) => {
  const [lobbyStatus, ...traits] = situation.split(', ')
  const is = (trait: string) => traits.includes(trait)
  const queueing = lobbyStatus === 'queueing'
  const lobby = {
    lobbyStatus,
    members: [
      { userId: 'bruno', accepted: false },
      ...(is('not yet a member') ? [] : [{ userId: 'ada', accepted: is('accepted') }]),
    ],
    mapObject: { mrlGym: is('without a gym') ? null : {} },
  }
  const status = { queueing, lobby: queueing ? null : lobby } as never
  const { step, waiting } = chooseJoinerScreen(status, 'ada', is('the host has declined'))
  expect(waiting ? [step, waiting.header, waiting.leavingSource] : [{ step }]).toEqual(expected)
})
