import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterEach, expect, it, vi } from 'vitest'
import { createMarkdownMessage } from '@/chat/core/message/chatMessageBuilders'
import { UnsentMessageStore } from '@/chat/core/sending/UnsentMessageStore'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { TimeMs } from '@/core/time/TimeMs'
import { writeMessage } from '../../../../backend/chat/messages/StoredMessage'
import { topicsOfChannel } from '../../../../backend/chat/topicsOfChannel'
import { sendMutation } from '../../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { untilSubscribed } from '../../../../testing/untilSubscribed'
import ClubChannelPage from './ClubChannelPage'
// Loads the page's lazy code ahead, so that the test does not wait for it.
import '@/chat/core/QuillmarChat'

const GROUP = 'riverside-raiders'
const CHANNEL = `${GROUP}-raids`

afterEach(() => vi.useRealTimers())

it.each([
  ['in time', {}],
  ['after the push', { isDone: true, after: 2000 }],
  ['never', { isDone: true, status: 504 }],
])('sends stickers and old texts at the pace of slow mode if the answer comes %s', async (_, answer) => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.answer('SendChatMessageMutation', answer)
  const { channels } = backend.data.clubs.find(({ id }) => id === GROUP)!
  channels.find(({ id }) => id === CHANNEL)!.isSlowModeEnabled = true
  for (const text of ['One', 'Two']) {
    const details = { markdown: text, mentions: [], hashtags: [] }
    UnsentMessageStore.keep(
      CHANNEL,
      createMarkdownMessage(text, { id: 'ada', username: 'Ada Fernsby' }, details, []),
    )
  }
  const { user } = renderWithBackend(
    <MemoryRouter>
      <ConnectedToGateway>
        <ClubChannelPage clubId={GROUP} channelId={CHANNEL} close={() => {}} />
      </ConnectedToGateway>
    </MemoryRouter>,
    backend,
  )
  const getArrived = () => backend.data.messages.get(CHANNEL).map(({ content }) => content)
  await waitFor(() => expect(getArrived()).toEqual(['One']))
  await vi.advanceTimersByTimeAsync(6 * TimeMs.SECOND)
  await waitFor(() => expect(getArrived()).toEqual(['One', 'Two']))
  await user.click(screen.getByRole('button', { name: 'Stickers' }))
  await user.click(await screen.findByRole('button', { name: 'Hello' }))
  await vi.advanceTimersByTimeAsync(6 * TimeMs.SECOND)
  await waitFor(() => expect(getArrived()).toEqual(['One', 'Two', '']))
  expect(screen.queryByText(/hasn't been delivered|cannot be sent/)).toBeNull()
})

it('lets an administrator of the app who is not in the group only read', async () => {
  const backend = startBackend()
  backend.control.changePerson('ada', { isSuperAdmin: true })
  renderWithBackend(
    <MemoryRouter>
      <ClubChannelPage clubId="lantern-society" channelId="lantern-society-general" close={() => {}} />
    </MemoryRouter>,
    backend,
  )
  await screen.findByText('Only members can write here')
})

it('counts a mention as read if the channel is open, although another device shows something else', async () => {
  const backend = startBackend()
  renderWithBackend(
    <MemoryRouter>
      <ConnectedToGateway>
        <ClubChannelPage clubId={GROUP} channelId={CHANNEL} close={() => {}} />
      </ConnectedToGateway>
    </MemoryRouter>,
    backend,
  )
  await untilSubscribed(backend, topicsOfChannel(CHANNEL).chatV2TopicId)
  const getReadings = () => backend.control.getReceived('ReadMentionsMutation')
  await waitFor(() => expect(getReadings()).toHaveLength(1), { timeout: 3000 })
  backend.control.changePerson('ada', { presentInId: null })
  const metadata = { markdown: 'Hello <@!ada>', mentions: [{ id: 'ada', username: 'ada' }] }
  const payload = writeMessage('Hello', { metadata })
  await sendMutation(backend, 'bruno', 'sendChatMessage', { channelId: CHANNEL, payload })
  const { unreadMentions } = backend.data.chat.byPerson.get('ada')
  expect(unreadMentions[CHANNEL]).toBe(1)
  await waitFor(() => expect(unreadMentions[CHANNEL]).toBe(0), { timeout: 3000 })
})
