import { screen, waitFor, within } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { UserInteractionContext, useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import {
  CurrentLocationContext,
  type DevicePosition,
  useCurrentLocation,
} from '@/location/position/CurrentLocationContext'
import { JoinersInQueueContext } from '@/raids/team-up/JoinersInQueueContext'
import { TeamUpContext, useTeamUpDrawer } from '@/raids/team-up/TeamUpContext'
import { ToastContext, useToast } from '@/ui/toasts/ToastContext'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { getPlaceChannelId } from '../../../backend/chat/places/placeChannelId'
import { joinPlaceChat, topicOfPlaceChat } from '../../../backend/chat/places/placeChats'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { leaveTeamUp } from '../../../backend/raids/team-up/matchmaker'
import { formRaid, RAID_GYM } from '../../../testing/formRaid'
import { goOffline } from '../../../testing/goOffline'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { PoiChatContext } from '../places/PoiChatContext'
import RaidLobbyChatFetcher from './RaidLobbyChatFetcher'

const PLAYERS = ['ada', 'bruno', 'cleo', 'dilan']
const HERE: DevicePosition = { timestamp: 0, coords: { latitude: 51.4769, longitude: 0.001 } }
const SORRY = 'Sorry, something went wrong. Please try again.'
const SEEN = InteractionHistoryKey.DONT_SHOW_TEAM_UP_HOST_INSTRUCTION_DIALOG
const STATUS = 'fetchLobbyStatus_Query'

const trackClientTeamUpAction = vi.fn(async () => {})
const showFeedbackToast = vi.fn()
const showTeamUp = vi.fn()
const updateJoinersInQueueByRadius = vi.fn()
const poiChat = {
  hidePoiChat: vi.fn(),
  leavePoiChat: vi.fn(async () => {}),
  joinPoiChat: vi.fn(),
  viewPoiChat: vi.fn(),
}

interface RaidProps {
  lobbyId: string
  seen: readonly string[]
  position: DevicePosition | undefined
}

const Raid = ({ lobbyId, seen, position }: RaidProps) => (
  <ToastContext value={{ ...useToast(), showFeedbackToast }}>
    <AnalyticsContext value={{ trackClientTeamUpAction } as never}>
      <UserInteractionContext value={{ ...useUserInteraction(), hasSeen: (key) => seen.includes(key) }}>
        <CurrentLocationContext value={{ ...useCurrentLocation(), getKnownPosition: () => position }}>
          <JoinersInQueueContext value={{ joinersInQueueByRadius: null, updateJoinersInQueueByRadius }}>
            <TeamUpContext value={{ ...useTeamUpDrawer(), showTeamUp }}>
              <PoiChatContext value={poiChat}>
                <ConnectedToGateway>
                  <RaidLobbyChatFetcher lobbyId={lobbyId} />
                </ConnectedToGateway>
              </PoiChatContext>
            </TeamUpContext>
          </JoinersInQueueContext>
        </CurrentLocationContext>
      </UserInteractionContext>
    </AnalyticsContext>
  </ToastContext>
)

interface Scene {
  host?: string
  /** How old the lobby is when Ada opens its chat. */
  minutes?: number
  haveLeft?: string[]
  seen?: string[]
  /** Ada's location is unknown. */
  isLost?: boolean
  blocked?: string
}

/** Ada plays a raid with Bruno, Cleo and Dilan, and opens its chat. */
async function open({ host = 'bruno', minutes, haveLeft = [], seen = [], isLost, blocked }: Scene = {}) {
  const backend = startBackend()
  const { data, control } = backend
  const joiners = PLAYERS.filter((id) => id !== host)
  const lobbyId = formRaid(backend, host, joiners)
  const { chat } = data.teamUp.lobbies.find(({ id }) => id === lobbyId)!
  for (const id of PLAYERS) joinPlaceChat(data, id, chat)
  if (minutes) control.ageRaidLobby(lobbyId, 60 * minutes)
  for (const id of haveLeft) leaveTeamUp(data, id)
  const { user } = renderWithBackend(
    <BlockedUserContext value={{ isUserBlocked: (id) => id === blocked, hasUserBlockedMe: () => false }}>
      <Raid lobbyId={lobbyId} seen={seen} position={isLost ? undefined : HERE} />
    </BlockedUserContext>,
    backend,
  )
  await untilSubscribed(backend, topicOfPlaceChat(chat))
  const press = async (name: string) => user.click(await screen.findByRole('button', { name }))
  const getSent = () =>
    data.messages
      .get(getPlaceChannelId(chat))
      .flatMap(({ messageType, metadata }) => (messageType === 'canned' ? metadata.cannedTextKey : []))
  return { backend, lobbyId, chat, user, press, getSent }
}

beforeEach(() => {
  vi.clearAllMocks()
})

it('sends one message in three seconds, from the bar or from the whole list', async () => {
  const { press, getSent } = await open({ host: 'ada', seen: Object.values(InteractionHistoryKey) })
  const now = performance.now.bind(performance)
  const tapAt = async (seconds: number, name: string) => {
    vi.spyOn(performance, 'now').mockImplementation(() => now() + 1000 * seconds)
    await press(name)
  }
  await tapAt(0, 'Hello!')
  const row = (await within(await screen.findByRole('log')).findByText('Hello!')).closest(
    '[data-message-element-id]',
  )
  expect(row!.textContent).toContain('Ada Fernsby (Host)')
  await press('More')
  await tapAt(1, 'I caught a Zentik!')
  await screen.findByRole('dialog', { name: 'Tap a message' })
  await tapAt(3.5, 'I caught a Zentik!')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  await waitFor(() => expect(getSent()).toEqual(['hello', 'caught-zentik']))
})

it('shows nothing that somebody has typed without the app, which lets players only tap messages', async () => {
  const { backend, chat } = await open()
  const channelId = getPlaceChannelId(chat)
  backend.control.say('bruno', channelId, 'Where do you live?')
  const tapped = { clientId: 'tapped', channelId, cannedText: 'on-the-way' }
  await sendMutation(backend, 'bruno', 'sendRaidLobbyChatMessage', tapped)
  await within(await screen.findByRole('log')).findByText('On the way!')
  expect(screen.queryByText('Where do you live?')).toBeNull()
})

it('asks the host to invite everybody whom they have not blocked', async () => {
  await open({ host: 'ada', blocked: 'cleo' })
  const players = within(await screen.findByRole('dialog', { name: /^Invite everyone/ }))
  await players.findByText('Bruno Okafor')
  expect(players.queryByText('Cleo Marchetti')).toBeNull()
})

it('says what was not delivered, and sends it once when the network is back', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { press, getSent } = await open()
  await screen.findByText(/Welcome!/)
  const goOnline = goOffline()
  await press('On the way!')
  await screen.findByText(/hasn't been delivered/)
  goOnline()
  await waitFor(() => expect(screen.queryByText(/hasn't been delivered/)).toBeNull())
  await waitFor(() => expect(getSent()).toEqual(['on-the-way']))
})

const getTitles = () =>
  screen.queryAllByRole('dialog').map((dialog) => within(dialog).getByRole('heading').textContent)

it.each<[string, Scene, string[]]>([
  ['nothing while the raid is young', { minutes: 14 }, []],
  ['that the chat has closed after a quarter of an hour', { minutes: 15 }, ['This raid’s chat has closed']],
  ['no more than that to a host', { host: 'ada', minutes: 15 }, ['This raid’s chat has closed']],
  ['that the host has gone', { haveLeft: ['bruno'] }, ['The host has left']],
])('says %s', async (_, scene, titles) => {
  await open(scene)
  await screen.findByText(/Welcome!/)
  expect(getTitles()).toEqual(titles)
})

it('asks only once whether the host is still there when several people have left', async () => {
  const { backend } = await open()
  await screen.findByText(/Welcome!/)
  const count = () => backend.control.received.filter(({ name }) => name === STATUS).length
  leaveTeamUp(backend.data, 'cleo')
  leaveTeamUp(backend.data, 'dilan')
  await waitFor(() => expect(count()).toBe(1))
  expect(getTitles()).toEqual([])
  leaveTeamUp(backend.data, 'bruno')
  await waitFor(() => expect(getTitles()).toEqual(['The host has left']))
  expect(count()).toBe(2)
})

it('finds out after a lost connection that the host has left in the meantime', async () => {
  const { backend } = await open()
  await screen.findByText(/Welcome!/)
  backend.control.disturbConnections({ close: true })
  leaveTeamUp(backend.data, 'bruno')
  await waitFor(() => expect(getTitles()).toEqual(['The host has left']))
})

it.each<[string, Scene, number, string, string]>([
  ['a host how to invite the others', { host: 'ada' }, 1, 'How to Invite Trainers', 'I need help'],
  [
    'a host who already knows only when they ask',
    { host: 'ada', seen: [SEEN] },
    0,
    'How to Invite Trainers',
    'I need help',
  ],
  [
    'nothing of that to a host whom everybody else has left',
    { host: 'ada', haveLeft: ['bruno', 'cleo', 'dilan'] },
    0,
    'View raid group',
    'How to Invite Trainers',
  ],
  ['a joiner only when they ask', {}, 0, 'I need help', 'How to Invite Trainers'],
])('shows %s', async (_, scene, dialogs, offered, missing) => {
  const { press, user } = await open(scene)
  await screen.findByText(/Welcome!/)
  expect(screen.queryAllByRole('dialog')).toHaveLength(dialogs)
  if (dialogs) await user.keyboard('{Escape}')
  await press('Fennoc')
  await screen.findByRole('button', { name: offered })
  expect(screen.queryByRole('button', { name: missing })).toBeNull()
})

it('keeps somebody in the group if the backend has not let them leave', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, lobbyId, chat, user, press } = await open()
  await press('Fennoc')
  await press('I need help')
  await user.keyboard('{Escape}')
  backend.control.answer('LeaveRaidLobbyMutation', { status: 500 })
  await press('Leave Group')
  const dialog = await screen.findByRole('dialog')
  const leave = within(dialog).getByRole('button', { name: 'Leave Group' })
  leave.click()
  await waitFor(() => expect(showFeedbackToast.mock.calls).toEqual([[SORRY, 'none', false, true]]))
  expect(poiChat.leavePoiChat).not.toHaveBeenCalled()

  leave.click()
  await waitFor(() => expect(poiChat.leavePoiChat.mock.calls).toEqual([[chat.id]]))
  const facts = {
    isHost: false,
    dropId: RAID_GYM,
    lobbyId,
    ephemeralChatId: chat.id,
    userIds: PLAYERS,
  }
  expect(trackClientTeamUpAction.mock.calls).toEqual([
    ['TeamUpV2JoinRaidChat', { ...facts, timeQueueing: expect.any(Number) }],
    ['TeamUpV2JoinerHelpClick'],
    ['TeamUpV2LeaveRaidChat', facts],
    ['TeamUpV2LeaveRaidChat', facts],
  ])
})

it.each<[string, boolean, number]>([
  ['leads on to the queue', false, 1],
  ['needs to know where somebody is', true, 0],
])('to find another raid %s', async (_, isLost, joined) => {
  const { backend, press } = await open({ haveLeft: ['bruno'], isLost })
  await press('Find another raid')
  await waitFor(() => expect(poiChat.leavePoiChat).toHaveBeenCalled())
  await waitFor(() => expect([...showTeamUp.mock.calls, ...showFeedbackToast.mock.calls]).toHaveLength(1))
  expect(showTeamUp).toHaveBeenCalledTimes(joined)
  expect(updateJoinersInQueueByRadius).toHaveBeenCalledTimes(joined)
  expect(backend.data.teamUp.seekers).toHaveLength(joined)
})

it('says that the chat of a raid that has ended is closed', async () => {
  const { backend, lobbyId, press } = await open()
  await screen.findByText(/Welcome!/)
  backend.control.ageRaidLobby(lobbyId, 3600)
  await screen.findByText('This raid’s chat has closed')
  await press('Find another raid')
  expect(showTeamUp).toHaveBeenCalledOnce()
})
