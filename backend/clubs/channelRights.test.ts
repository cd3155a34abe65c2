// @vitest-environment node
import { expect, it } from 'vitest'
import { writeMessage } from '../chat/messages/StoredMessage'
import { createBackend } from '../createBackend'
import { sendOperation } from '../graphql/sendOperation'

type Operation = [kind: 'query' | 'mutation', name: string, input: object]

const LOOKING: Operation[] = [
  ['query', 'messagesFromHistoryV2', { count: 9, before: '', after: '', cursorsAreMessageIds: true }],
  ['query', 'pinnedMessagesInChannel', {}],
  ['mutation', 'updateChannelPresence', {}],
  ['mutation', 'reportChannel', { reason: 1, customReportReason: '' }],
]

const HELLO = { id: 'hello', version: '1', messageType: 'markdown', content: 'Hello', metadata: {} }
const TEXT = { content: 'New', markdown: 'New', mentionedUserIds: [], hashtagChannelIds: [] }
const SETTINGS = { newName: 'Mine', isReadOnly: false, isSlowModeEnabled: false }

const TAKING_PART: Operation[] = [
  ['mutation', 'sendChatMessage', { payload: HELLO }],
  ['mutation', 'addReaction', { entityType: 'message', emojiName: ':wave:', pubnubChannelName: '' }],
  ['mutation', 'editMessage', TEXT],
  ['mutation', 'pinMessage', {}],
  ['mutation', 'updateChannel', SETTINGS],
  ['mutation', 'deleteChannel', {}],
]

/** What people may do in a group's channel, and with a message that they wrote there while they were in the group. */
async function findAllowed(groupId: string, operations: Operation[], as: string): Promise<string[]> {
  const backend = createBackend()
  const channelId = `${groupId}-general`
  const { messageId } = backend.data.messages.add(channelId, as, writeMessage('Here I am'))
  const allowed = []
  for (const [kind, name, input] of operations) {
    const type = `${name[0]!.toUpperCase()}${name.slice(1)}Input!`
    const query = `${kind} ($input: ${type}) { ${name}(input: $input) { __typename } }`
    const ids = {
      ...(name === 'addReaction' ? { quillmarChannelId: channelId, entityId: messageId } : { channelId }),
      ...(name === 'pinMessage' && { messageId }),
      ...(['addReaction', 'editMessage'].includes(name) && { chatv2MessageId: messageId }),
    }
    const { data } = await sendOperation(backend, query, { input: { ...ids, ...input } }, { as })
    if (data?.[name]) allowed.push(name)
  }
  return allowed
}

const namesOf = (operations: Operation[]) => operations.map(([, name]) => name)

it('lets strangers look into the channels of a public group, but do nothing else there', async () => {
  expect(await findAllowed('harbour-hunters', LOOKING, 'greta')).toEqual(namesOf(LOOKING))
  expect(await findAllowed('harbour-hunters', TAKING_PART, 'greta')).toEqual([])
  expect(await findAllowed('night-owls', [...LOOKING, ...TAKING_PART], 'greta')).toEqual([])
  expect(await findAllowed('harbour-hunters', TAKING_PART, 'bruno')).toEqual(namesOf(TAKING_PART))
})
