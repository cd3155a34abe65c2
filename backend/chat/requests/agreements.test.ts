// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../../createBackend'
import { sendMutation, tryMutation } from '../../graphql/sendMutation'
import { sendOperation } from '../../graphql/sendOperation'

const PAIR = 'mila-and-a-stranger'
const GROUP = 'mila-and-strangers'

it.each([
  ['declines', 'declineMessageRequest', PAIR, { messageRequestId: `request-${PAIR}` }],
  ['declines, in a group,', 'declineMessageRequest', GROUP, { messageRequestId: `request-${GROUP}` }],
  ['archives', 'hideDMChannel', PAIR, { channelId: PAIR }],
  ['leaves', 'leaveGroupDMChannel', GROUP, { channelId: GROUP }],
])('somebody who %s a request no longer has it, nor what comes later', async (_, name, id, input) => {
  const backend = createBackend()
  const read = async () => {
    const query = '{ unreadDirectMessagesCount me { pendingMessageRequests { id } } }'
    const { data } = await sendOperation(backend, query, {}, { as: 'mila' })
    return [data.unreadDirectMessagesCount, data.me.pendingMessageRequests.length]
  }
  const [count, length] = await read()
  // The first response can get lost.
  for (const _ of ['once', 'twice']) await sendMutation(backend, 'mila', name, input)
  const { memberIds } = backend.data.chat.channels.find((channel) => channel.id === id)!
  backend.control.say(memberIds[0]!, id, 'Are you there?')
  expect(await read()).toEqual([count - 2, length - 1])
})

it('somebody who has declined a group is in it once a friend adds them', async () => {
  const backend = createBackend()
  backend.data.chat.channels.find(({ id }) => id === GROUP)!.memberIds.push('theo')
  await sendMutation(backend, 'mila', 'declineMessageRequest', { messageRequestId: `request-${GROUP}` })
  await sendMutation(backend, 'theo', 'addDMChannelMember', { channelId: GROUP, userIds: ['mila'] })
  const query = `{ channel(id: "${GROUP}") { id } }`
  const { data } = await sendOperation(backend, query, {}, { as: 'mila' })
  expect(data).toEqual({ channel: { id: GROUP } })
})

it('an invitation to a group begins no conversation with somebody who takes no messages from strangers', async () => {
  const backend = createBackend()
  const invite = { clubId: 'riverside-raiders', recipientId: 'farid', viaDirectMessage: true }
  await sendMutation(backend, 'ada', 'inviteToClub', invite)
  const query = '{ incomingPendingClubInvites { senderId } me { pendingMessageRequests { id } } }'
  const { data } = await sendOperation(backend, query, {}, { as: 'farid' })
  expect(data).toEqual({
    incomingPendingClubInvites: [{ senderId: 'ada' }],
    me: { pendingMessageRequests: [] },
  })
})

it('nobody can write in a conversation before they have accepted it', async () => {
  const backend = createBackend()
  const payload = {
    id: 'x',
    version: '1.2',
    messageType: 'markdown',
    content: 'Hi',
    metadata: { markdown: 'Hi' },
  }
  const write = () => tryMutation(backend, 'mila', 'sendDirectMessage', { channelId: PAIR, payload })
  expect(await write()).toBe('refused')
  await sendMutation(backend, 'mila', 'acceptMessageRequest', { messageRequestId: `request-${PAIR}` })
  expect(await write()).not.toBe('refused')
  expect(backend.data.chat.channels[0]!.id).toBe(PAIR)
})
