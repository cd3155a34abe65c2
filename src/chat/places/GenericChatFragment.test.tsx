import { act, screen, waitFor, within } from '@testing-library/react'
import { useState } from 'react'
import { graphql } from 'react-relay'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { GenericChatFragmentTest_Query } from '@/__generated__/GenericChatFragmentTest_Query.graphql'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { QueryView } from '@/core/graphql/QueryView'
import { DraftStore } from '@/core/storage/DraftStore'
import { TimeMs } from '@/core/time/TimeMs'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { createPlaceChat } from '../../../backend/chat/places/PlaceChat'
import { getPlaceChannelId } from '../../../backend/chat/places/placeChannelId'
import { leavePlaceChat } from '../../../backend/chat/places/placeChats'
import type { Backend } from '../../../backend/createBackend'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { goOffline } from '../../../testing/goOffline'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import '../core/composer/editor/MessageEditor'
import { createMarkdownMessage } from '../core/message/chatMessageBuilders'
import { UnsentMessageStore } from '../core/sending/UnsentMessageStore'
import { GenericChatFragment } from './GenericChatFragment'
import { PoiChatContext } from './PoiChatContext'
import { PoiChatFragment } from './PoiChatFragment'
import './players/UsersInEphemeralChatView'

const GYM = 'mrl-gym-12800-8516-1'
const CHAT = `ephemeral_chat.MRL.poi.${GYM}`
const CHANNEL = getPlaceChannelId({ id: CHAT })
const FACTS = { dropId: GYM, chatId: CHAT, numPlayersInChat: 3, numFriendsInChat: 1 }

const trackClientAction = vi.fn(async () => {})
const poiChat = {
  hidePoiChat: vi.fn(),
  leavePoiChat: vi.fn(async () => {}),
  joinPoiChat: vi.fn(),
  viewPoiChat: vi.fn(),
}

/** The chat of a gym, or the same one as that of any other place. A button closes and opens it. */
function Place({ isGym = true, blockerId }: { isGym?: boolean; blockerId?: string }) {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <AnalyticsContext value={{ trackClientAction } as never}>
      <BlockedUserContext
        value={{ isUserBlocked: (id) => id === 'cleo', hasUserBlockedMe: (id) => id === blockerId }}
      >
        <PoiChatContext value={poiChat}>
          <button type="button" onClick={() => setIsOpen(!isOpen)}>
            Door
          </button>
          {isOpen && (
            <QueryView<GenericChatFragmentTest_Query>
              query={graphql`
                query GenericChatFragmentTest_Query($ids: [ID!]!) {
                  me {
                    ...GenericChatFragment_me
                    ...PoiChatFragment_me
                  }
                  mapObjectsById(ids: $ids) {
                    mrlGym {
                      chat {
                        ...GenericChatFragment_ephemeralChat
                      }
                    }
                    ...PoiChatFragment_mapObject
                  }
                }
              `}
              variables={{ ids: [GYM] }}
              force
            >
              {({ me, mapObjectsById: [gym] }) => {
                const chat = { me: me!, ephemeralChat: gym!.mrlGym!.chat! }
                return isGym ? (
                  <PoiChatFragment {...chat} mapObject={gym!} />
                ) : (
                  <GenericChatFragment {...chat} placeName="Old Mill" />
                )
              }}
            </QueryView>
          )}
        </PoiChatContext>
      </BlockedUserContext>
    </AnalyticsContext>
  )
}

const fromNow = (minutes: number) => new Date(Date.now() + minutes * TimeMs.MINUTE).toISOString()

const createRaid = (startsIn: number) => ({
  startTime: fromNow(startsIn),
  hatchTime: fromNow(startsIn + 60),
  endTime: fromNow(startsIn + 90),
  rating: 5,
  bossName: '',
})

/** Bruno, Cleo and Ada are there. Bruno has said something an hour ago, and again just now. */
async function arrange({ raidIn, clearedIn }: { raidIn?: number; clearedIn?: number } = {}) {
  const backend = startBackend()
  const raid = raidIn === undefined ? null : createRaid(raidIn)
  const chat = createPlaceChat('MRL', GYM, 2)
  if (clearedIn) chat.clearedAt = Date.parse(fromNow(clearedIn))
  backend.control.changeMapObject(GYM, { mrlGym: { raid, chat, beacons: [] } })
  await sendMutation(backend, 'ada', 'joinEphemeralChat', {
    gameShortCode: 'MRL',
    entityType: 'poi',
    entityId: GYM,
  })
  backend.data.messages.get(CHANNEL).length = 0
  const now = Date.now()
  vi.setSystemTime(now - TimeMs.HOUR)
  backend.control.say('bruno', CHANNEL, 'Early')
  vi.setSystemTime(now)
  backend.control.say('bruno', CHANNEL, 'Late')
  return backend
}

const getNewest = ({ data }: Backend) => data.messages.get(CHANNEL).at(-1)!
const getTexts = () =>
  [...document.querySelectorAll('[role=log] [data-message-element-id]')].map(
    (row) => /Early|Late|On my way|hasn't been delivered/.exec(row.textContent)?.[0],
  )
const expectTexts = (...texts: string[]) => waitFor(() => expect(getTexts()).toEqual(texts))
const press = async (user: ReturnType<typeof renderWithBackend>['user'], name: string) =>
  user.click(await screen.findByRole('button', { name }))

beforeEach(() => {
  vi.clearAllMocks()
  // Around midnight, messages from the same hour would be under two days.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date().setHours(12) })
  DraftStore.clear()
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

it.each<[string, Parameters<typeof arrange>[0], string[]]>([
  ['everything', {}, ['Early', 'Late']],
  ['what was said since the raid began', { raidIn: -30 }, ['Late']],
  ['everything while the raid is still to come', { raidIn: 30 }, ['Early', 'Late']],
  ['nothing from before everybody had left', { clearedIn: -30 }, ['Late']],
])('shows %s', async (_, times, texts) => {
  const { rerender } = renderWithBackend(<Place />, await arrange(times))
  await expectTexts(...texts)
  vi.setSystemTime(Date.now() + TimeMs.HOUR)
  await act(async () => rerender(<Place />))
  expect(getTexts()).toEqual(texts)
})

it('shows everything in an internal build', async () => {
  vi.stubEnv('QUILLMAR_APP_BUILD_INTERNAL', 'true')
  renderWithBackend(<Place />, await arrange({ raidIn: -30 }))
  await expectTexts('Early', 'Late')
})

it('starts afresh with a raid, but loses nothing that was not sent', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = await arrange()
  DraftStore.keep(`ada ${CHANNEL}`, 'On my way')
  const { user } = renderWithBackend(<Place />, backend)
  await expectTexts('Early', 'Late')
  const goOnline = goOffline()
  await press(user, 'Send')
  await expectTexts('Early', 'Late', 'On my way', "hasn't been delivered")
  await press(user, 'Door')

  backend.control.changeMapObject(GYM, { mrlGym: { raid: createRaid(-30) } })
  goOnline()
  await press(user, 'Door')
  await expectTexts('Late', 'On my way')
  await waitFor(() => expect(getNewest(backend).content).toBe('On my way'))
})

it('does not send what was written to people who have left to those who have come since', async () => {
  const message = createMarkdownMessage('On my way', { id: 'ada', username: 'Ada' }, {})
  UnsentMessageStore.keep(CHANNEL, { ...message, sentAt: Date.now() - TimeMs.HOUR })
  const backend = await arrange({ clearedIn: -30 })
  renderWithBackend(<Place />, backend)
  await expectTexts('Late', 'On my way', "hasn't been delivered")
  expect(getNewest(backend).content).toBe('Late')
  UnsentMessageStore.clear()
})

it('lets people back in when they write after the backend has missed them for some minutes', async () => {
  const backend = await arrange()
  DraftStore.keep(`ada ${CHANNEL}`, 'On my way')
  const { user } = renderWithBackend(<Place />, backend)
  await expectTexts('Early', 'Late')
  leavePlaceChat(backend.data, 'ada')
  await press(user, 'Send')
  await waitFor(() => expect(getNewest(backend).content).toBe('On my way'))
})

it.each([
  [true, 'Bruno Okafor, Ada Fernsby', { gymPhase: 'raid-start' }],
  [false, 'Bruno Okafor, Cleo Marchetti + 1', {}],
])(
  'names who is there, leads to them and out, and tells the backend (gym: %s)',
  async (isGym, names, facts) => {
    DraftStore.keep(`ada ${CHANNEL}`, 'On my way')
    const { backend, user } = renderWithBackend(<Place isGym={isGym} />, await arrange({ raidIn: 30 }))
    await press(user, names)
    await screen.findByRole('dialog', { name: 'Players in chat' })
    await press(user, 'Back')
    await press(user, 'Send')
    await waitFor(() => expect(trackClientAction).toHaveBeenCalledTimes(2))
    await press(user, 'More options')
    await press(user, 'Leave chat')
    const { messageId } = getNewest(backend)
    expect(trackClientAction.mock.calls).toEqual([
      ['JoinFlareChat', { ...FACTS, ...facts }],
      ['SendFlareChatMessage', { ...FACTS, ...facts, messageType: 'markdown', messageId }],
      ['LeaveFlareChat', { dropId: GYM, chatId: CHAT }],
    ])
    expect(poiChat.leavePoiChat.mock.calls).toEqual([[CHAT]])
  },
)

it.each([true, false])(
  'does not tell people that somebody who has blocked them is there (gym: %s)',
  async (isGym) => {
    const backend = await arrange()
    backend.control.say('farid', CHANNEL, 'Late')
    getNewest(backend).reactions.set('wave', ['bruno', 'greta'])
    const { user } = renderWithBackend(<Place isGym={isGym} blockerId="bruno" />, backend)
    await expectTexts('Late')
    await press(user, 'Who has reacted')
    await screen.findByText(/Greta/)
    expect(screen.queryByText(/Bruno/)).toBeNull()
  },
)

it('greets the first person who comes, and marks people who have lit a flare', async () => {
  const backend = await arrange()
  await sendMutation(backend, 'bruno', 'createMRLBeacon', { dropId: GYM, location: { lat: 51.47, lng: 0 } })
  const { user } = renderWithBackend(<Place />, backend)
  await expectTexts('Early', 'Late')
  expect(within(screen.getByRole('log')).getAllByAltText('Flare')).toHaveLength(1)
  await press(user, 'Door')
  backend.data.messages.get(CHANNEL).length = 0
  await press(user, 'Door')
  await screen.findByText(/This is the beginning of your conversation at .+\. Say hi! 👋/)
})
