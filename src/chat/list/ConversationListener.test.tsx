import { screen } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { expect, it } from 'vitest'
import type { ConversationListenerTest_Query } from '@/__generated__/ConversationListenerTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { countUnread } from '../../../backend/chat/unread'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { tap } from '../../../testing/tap'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import MessagesPageMainContent from '../page/MessagesPageMainContent'
import { ConversationListener } from './ConversationListener'

const NAMES = /^(Bruno Okafor|Odds and ends|Lake .+|Pilar Ortega|Long march|Sunday walkers|Farid Haddad)$/

/** The number that the tab's mark depends on. */
const Total = () => (
  <QueryView<ConversationListenerTest_Query>
    query={graphql`
      query ConversationListenerTest_Query {
        unreadDirectMessagesCount
      }
    `}
    variables={{}}
  >
    {({ unreadDirectMessagesCount }) => <p>Unread: {unreadDirectMessagesCount}</p>}
  </QueryView>
)

const open = (backend = startBackend()) =>
  renderWithBackend(
    <MemoryRouter>
      <ConnectedToGateway>
        <Total />
        <ConversationListener />
        <MessagesPageMainContent />
      </ConnectedToGateway>
    </MemoryRouter>,
    backend,
  )
const getNames = () => screen.queryAllByText(NAMES).map(({ textContent }) => textContent)
const expectFirst = (...names: string[]) =>
  expect.poll(() => getNames().slice(0, names.length), { timeout: 5000 }).toEqual(names)

it('the list follows what others do, and what the person does elsewhere', async () => {
  const { backend } = open()
  const send = (as: string, name: string, input: object) => sendMutation(backend, as, name, input)
  await expectFirst('Bruno Okafor', 'Odds and ends')
  await untilSubscribed(backend)

  backend.control.say('cleo', 'lake-crew', 'Hello')
  await expectFirst('Lake crew', 'Bruno Okafor')
  await send('cleo', 'updateDMChannel', {
    channelId: 'lake-crew',
    newName: 'Lake people',
    updatePhoto: false,
  })
  await expectFirst('Lake people', 'Bruno Okafor')

  // Somebody whom she doesn't know has to wait for her answer.
  await send('pilar', 'createMessageRequest', { recipientId: 'ada' })
  backend.control.say('pilar', 'pilar-ada', 'Hi, I am new here')
  await screen.findByText('Message Requests')
  await expectFirst('Lake people', 'Bruno Okafor')
  await send('ada', 'acceptMessageRequest', { messageRequestId: 'request-pilar-ada' })
  await expectFirst('Pilar Ortega', 'Lake people')
  expect(screen.queryByText('Message Requests')).toBeNull()

  await send('ada', 'leaveGroupDMChannel', { channelId: 'lake-crew' })
  await expectFirst('Pilar Ortega', 'Bruno Okafor')
  // An archived one comes back with its next message.
  await send('ada', 'hideDMChannel', { channelId: 'ada-bruno' })
  await expectFirst('Pilar Ortega', 'Odds and ends')
  backend.control.say('bruno', 'ada-bruno', 'Still there?')
  await expectFirst('Bruno Okafor', 'Pilar Ortega')
})

it('unread messages in a conversation count again once it is back in the list', async () => {
  const { backend } = open()
  const send = (name: string, input: object) => sendMutation(backend, 'ada', name, input)
  const total = (await screen.findByText(/^Unread: [1-9]/)).textContent!
  await untilSubscribed(backend)
  await send('hideDMChannel', { channelId: 'ada-bruno' })
  await expect.poll(() => screen.queryByText(total)).toBeNull()
  await send('createDMChannel', { name: '', userIds: ['bruno'] })
  await screen.findByText(total)
})

it('a conversation that is put away right after its messages stays away, and none of them count', async () => {
  const { backend } = open()
  await expectFirst('Bruno Okafor', 'Odds and ends')
  await untilSubscribed(backend)
  // The second one reaches the store after half a second.
  backend.control.say('bruno', 'ada-bruno', 'Hello', 2)
  await sendMutation(backend, 'ada', 'hideDMChannel', { channelId: 'ada-bruno' })
  const count = countUnread(backend.data, 'ada')
  await new Promise((resolve) => setTimeout(resolve, 900))
  expect(getNames()[0]).toBe('Odds and ends')
  expect(screen.getByText(/^Unread: /).textContent).toBe(`Unread: ${count}`)
})

it('only new messages move a conversation: neither one that is deleted unread, nor one that is read elsewhere', async () => {
  const backend = startBackend()
  const send = (as: string, name: string, input: object) => sendMutation(backend, as, name, input)
  await send('ada', 'hideDMChannel', { channelId: 'ada-bruno' })
  open(backend)
  await expectFirst('Odds and ends')
  await untilSubscribed(backend)
  const channelId = 'lake-crew'
  backend.control.say('cleo', channelId, 'Oops', 7)
  await screen.findByText('7')
  backend.control.say('bruno', 'odds-and-ends', 'Hello')
  await expectFirst('Odds and ends', 'Lake crew')

  await send('ada', 'readDirectMessage', { channelId: 'ada-bruno' })
  const chatv2MessageId = backend.data.messages.get(channelId).at(-1)!.messageId
  await send('cleo', 'deleteMessage', { channelId, chatv2MessageId, pubnubTimetoken: '' })
  await screen.findByText('6')
  await expectFirst('Odds and ends', 'Lake crew')
})

it('new messages move no conversation while somebody chooses which ones to leave', async () => {
  const backend = startBackend()
  open(backend)
  await expectFirst('Bruno Okafor')
  await untilSubscribed(backend)
  await tap('Edit')
  const names = getNames()
  backend.control.say('cleo', 'lake-crew', 'Hello', 7)
  await screen.findByText('7')
  expect(getNames()).toEqual(names)
  await tap('Done')
  await expectFirst('Lake crew', 'Bruno Okafor')
})

/** Longer than a push takes. */
const untilHeard = () => new Promise((resolve) => setTimeout(resolve, 200))

it('messages that arrive while an older list is still loading are counted', async () => {
  const backend = startBackend()
  const answer = backend.control.hold('DmConnectionLoaderQuery', { isDone: true })
  open(backend)
  await untilSubscribed(backend)
  backend.control.say('cleo', 'lake-crew', 'Hello')
  backend.control.say('bruno', 'odds-and-ends', 'Hello')
  // The second one reaches the store after half a second.
  await new Promise((resolve) => setTimeout(resolve, 700))
  answer()
  await expectFirst('Odds and ends', 'Lake crew', 'Bruno Okafor')
  expect(screen.getByRole('button', { name: 'Odds and ends', description: 'Unread' })).toBeTruthy()
})

it('a conversation that is back in the list is below one with a newer message', async () => {
  const backend = startBackend()
  await sendMutation(backend, 'ada', 'hideDMChannel', { channelId: 'ada-bruno' })
  open(backend)
  await expectFirst('Odds and ends')
  await untilSubscribed(backend)
  const answer = backend.control.hold('refreshConversation_Query', { isDone: true })
  backend.control.say('bruno', 'ada-bruno', 'Hello')
  await untilHeard()
  backend.control.say('cleo', 'lake-crew', 'Hello')
  await expectFirst('Lake crew', 'Odds and ends')
  answer()
  await expectFirst('Lake crew', 'Bruno Okafor')
})
