import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import type { ArrangedResponse } from '../../../backend/control/Control'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { simulateViewport } from '../../../testing/simulateViewport'
import { startBackend } from '../../../testing/startBackend'
import type { ChatMessageMetadata } from '../core/message/ChatMessage'
import type { ChatMessageType } from '../core/message/ChatMessageType'
import { ReceivedMessage } from './ReceivedMessage.testing'

const bringIntoView = simulateViewport()
beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

interface Kind {
  type: ChatMessageType
  metadata: ChatMessageMetadata
  query: string
  /** What the backend answers if it knows nothing about the thing, and what then shows in its place. */
  nothing: object
  text: string
}

const soon = String(Date.now() / 1000 + 600)
const KINDS: Kind[] = [
  {
    type: 'reminder',
    metadata: { activityReminderId: 'harbour-walk' },
    query: 'MessageListItemEvent_Query',
    nothing: { me: { id: 'ada' }, event: null },
    text: 'This meetup has been deleted',
  },
  {
    type: 'club-invitation',
    metadata: { invitationClubId: 'riverside-raiders', invitationClubName: 'Raiders' },
    query: 'MessageListItemClubInvitation_Query',
    nothing: { me: { id: 'ada' }, club: null },
    text: 'This group is no longer available',
  },
  {
    type: 'map-object-share',
    metadata: { mapObjectSnapshot: { id: 'x', mapObjectType: 'POST' } },
    query: 'PostMessageListItem_Query',
    nothing: { mapObjectsById: [] },
    text: 'Sorry, this post is no longer available',
  },
  {
    type: 'map-object-share',
    metadata: { mapObjectSnapshot: { id: 'x', mapObjectType: 'GENERIC' } },
    query: 'GenericMessageListItem_Query',
    nothing: { mapObjectsById: [] },
    text: 'Sorry, this is no longer available',
  },
  {
    type: 'dm-location-share',
    metadata: { locationShareSessionId: 'on-the-way' },
    query: 'MessageListItemDMLocationShare_Query',
    nothing: { locationSharingSession: null },
    text: 'Sorry, something went wrong.',
  },
  {
    type: 'location-share',
    metadata: { locationShareSessionId: 'at-the-mill' },
    query: 'MessageListItemLocationShare_Query',
    nothing: { locationSharingSession: null },
    text: 'Sorry, something went wrong.',
  },
  {
    type: 'obrinth-hatch-request',
    metadata: { obrinthRequestId: 'hatch-Pip', obrinthExpiryTimeUnix: soon },
    query: 'MessageListItemObrinthHatchRequest_Query',
    nothing: { obrinthHatchRequest: null },
    text: 'This request is no longer available.',
  },
  {
    type: 'mrl-raid-invite-received',
    metadata: { mrlRaidLobbyChatHostDisplayName: 'Bruno' },
    query: 'MessageListItemTeamUpRaidInvited_Query',
    nothing: { me: null },
    text: "You're not in a raid right now.",
  },
  {
    type: 'mrl-raid-lobby-chat-welcome',
    metadata: { mrlRaidLobbyChatHostDisplayName: 'Bruno' },
    query: 'MessageListItemTeamUpWelcome_Query',
    nothing: { me: null },
    text: 'Welcome! You’re all here for the same raid.',
  },
]

/** The message is between two others, which must stay readable whatever happens to it. */
async function open({ type, query }: Kind, metadata: ChatMessageMetadata, answer?: ArrangedResponse) {
  const backend = startBackend()
  if (answer) backend.control.answer(query, answer)
  const say = (markdown: string) => <ReceivedMessage messageType="markdown" metadata={{ markdown }} />
  const page = renderWithBackend(
    <MemoryRouter>
      {say('Look at this!')}
      <ReceivedMessage messageType={type} metadata={metadata} />
      {say('Who comes along?')}
    </MemoryRouter>,
    backend,
  )
  const expectAll = async () => {
    await screen.findByText('Look at this!')
    await screen.findByText('Who comes along?')
    expect(screen.getAllByText(/^(Greta Novak|Quillmar)$/)).toHaveLength(3)
  }
  return { ...page, expectAll }
}

it.each(KINDS)('when $query fails, hangs or finds nothing, only its own card says so', async (kind) => {
  const { nothing, text } = kind
  for (const [answer, expectCard] of [
    [{ status: 500 }, () => screen.findByRole('button', { name: 'Retry' })],
    [{ never: true }, () => waitFor(() => expect(document.querySelector('[aria-busy=true]')).toBeTruthy())],
    [{ body: { data: nothing } }, () => screen.findByText(text)],
  ] as const) {
    const { expectAll, unmount } = await open(kind, kind.metadata, answer)
    await bringIntoView()
    await expectCard()
    await expectAll()
    unmount()
  }
})

it.each(KINDS)('whatever a message for $query contains, it disturbs no other', async (kind) => {
  for (const nonsense of [undefined, null, 7, 'constructor', [null], { id: [], mapObjectType: {} }]) {
    const metadata = Object.fromEntries(Object.keys(kind.metadata).map((key) => [key, nonsense]))
    const { expectAll, unmount } = await open(kind, metadata)
    await expectAll()
    unmount()
  }
})
