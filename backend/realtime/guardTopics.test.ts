// @vitest-environment node
import { expect, it, vi } from 'vitest'
import { Upstream } from '../../src/core/realtime/frames'
import { findUser } from '../accounts/accounts'
import { getPlaceChannelId } from '../chat/places/placeChannelId'
import { topicsOfChannel } from '../chat/topicsOfChannel'
import { type Backend, createBackend } from '../createBackend'
import { sendMutation } from '../graphql/sendMutation'
import { leaveTeamUp } from '../raids/team-up/matchmaker'

const lobbyOf = ({ data, control }: Backend) => {
  control.formRaidLobby({ gym: 'mrl-gym-12800-8516-1', host: 'ada', joiners: ['bruno'] })
  return getPlaceChannelId(data.teamUp.lobbies[0]!.chat)
}

it.each<[string, (backend: Backend) => string, (backend: Backend, channelId: string) => unknown]>([
  [
    'a conversation',
    () => 'sunday-walkers',
    (backend, channelId) => sendMutation(backend, 'bruno', 'leaveGroupDMChannel', { channelId }),
  ],
  ['a raid', lobbyOf, ({ data }) => leaveTeamUp(data, 'bruno')],
])('somebody who leaves %s hears nothing more of it', async (_, open, leave) => {
  const backend = createBackend()
  const { accounts, realtime } = backend.data
  const channelId = open(backend)
  const topics = [{ namespace: 'chatv2', topicId: topicsOfChannel(channelId).chatV2TopicId }]
  const [ada, bruno] = ['ada', 'bruno'].map((id) => {
    const send = vi.fn()
    const connection = realtime.open(findUser(accounts, id)!, { send, close() {} })
    connection.receive(Upstream.encode({ requestId: 1n, subscribe: { topics } }))
    return send
  })
  const countHeard = () => {
    for (const send of [ada!, bruno!]) send.mockClear()
    backend.control.say('ada', channelId, 'Hello')
    return [ada!, bruno!].map(({ mock }) => mock.calls.length > 0)
  }
  expect(countHeard()).toEqual([true, true])
  await leave(backend, channelId)
  expect(countHeard()).toEqual([true, false])
})
