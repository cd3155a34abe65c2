import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { type Analytics, AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { EmbeddablePlugins } from '@/core/device/EmbeddablePlugins'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import type { Backend } from '../../../../backend/createBackend'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateViewport } from '../../../../testing/simulateViewport'
import { startBackend } from '../../../../testing/startBackend'
import { ChatMessageType } from '../../core/message/ChatMessageType'
import { ReceivedMessage } from '../ReceivedMessage.testing'

const bringIntoView = simulateViewport()
const GYM = 'mrl-gym-12800-8516-1'
const HOST = { mrlRaidLobbyChatHostDisplayName: 'Bruno', mrlRaidLobbyChatHostTrainerName: 'BrunoTheBold' }

const trackClientTeamUpAction = vi.fn(async () => {})

/** Ada is in a raid's lobby, as its host or not. */
function startRaid(host = 'bruno') {
  const backend = startBackend()
  const joiners = ['bruno', 'ada', 'greta'].filter((id) => id !== host)
  return { backend, lobbyId: backend.control.formRaidLobby({ gym: GYM, host, joiners }) }
}

function show(message: Parameters<typeof ReceivedMessage>[0], { backend } = startRaid()) {
  trackClientTeamUpAction.mockClear()
  return renderWithBackend(
    <AnalyticsContext value={{ trackClientTeamUpAction } as Partial<Analytics> as Analytics}>
      <BlockedUserContext value={{ isUserBlocked: (id) => id === 'greta', hasUserBlockedMe: () => false }}>
        <ReceivedMessage {...message} />
      </BlockedUserContext>
    </AnalyticsContext>,
    backend,
  )
}

/** Waits until the message shows what the backend says. */
async function untilAnswered({ control }: Backend, name: string) {
  await bringIntoView()
  await waitFor(() => expect(control.getReceived(name)).toHaveLength(1))
  await waitFor(() => expect(document.querySelector('[aria-busy=true]')).toBeNull())
}

const invitation = { messageType: ChatMessageType.MRL_RAID_INVITE_RECEIVED, metadata: HOST }
const welcome = {
  messageType: ChatMessageType.MRL_RAID_LOBBY_CHAT_WELCOME,
  metadata: { ...HOST, mrlRaidLobbyChatJoinerTrainerNames: ['Ana', 'greta', 'Bo'] },
}

it('an invitation names the host and leads to the raid', async () => {
  const raid = startRaid()
  const { user, container } = show(invitation, raid)
  expect(container.textContent).toMatch(/^Quillmar.*Bruno has invited you.* from BrunoTheBold\.$/)
  await bringIntoView()
  const link = await screen.findByRole('link', { name: 'Go to Raid' })
  expect(link).toMatchObject({ href: `https://morletta.example/gyms/${GYM}`, target: '_blank' })
  link.addEventListener('click', (event) => event.preventDefault())
  await user.click(link)
  expect(trackClientTeamUpAction.mock.calls).toEqual([
    ['TeamUpV2DeepLink', { isHost: false, lobbyId: raid.lobbyId, dropId: GYM }],
  ])
})

it.each<[string, object | null]>([
  ['nobody is signed in any more', null],
  ['nothing is known about raids', { id: 'ada', mrlRaidLobbyStatus: null }],
  ['the raid is over', { id: 'ada', mrlRaidLobbyStatus: { lobby: null } }],
])('an invitation leads nowhere when %s', async (_, me) => {
  const { backend } = show(invitation)
  backend.control.answer('MessageListItemTeamUpRaidInvited_Query', { body: { data: { me } } })
  await bringIntoView()
  expect(await screen.findByText("You're not in a raid right now.")).toBeTruthy()
  expect(screen.queryByRole('link')).toBeNull()
})

it('an invitation has no link without an address, or while links into the game are off', async () => {
  const raid = startRaid()
  const { backend } = raid
  backend.control.changeMapObject(GYM, { mrlGym: { deepLinkUrl: null } })
  const { unmount } = show(invitation, raid)
  await untilAnswered(backend, 'MessageListItemTeamUpRaidInvited_Query')
  expect(screen.queryByRole('link')).toBeNull()
  unmount()

  show({ ...invitation, featureFlags: {} }, raid)
  expect(screen.queryByRole('link')).toBeNull()
  expect(backend.control.getReceived('MessageListItemTeamUpRaidInvited_Query')).toHaveLength(1)
})

it('the host can copy what the others are called in the game, without blocked people; the others wait', async () => {
  const copy = vi.spyOn(EmbeddablePlugins.Clipboard, 'write').mockResolvedValue()
  const { unmount, backend } = show(welcome)
  await untilAnswered(backend, 'MessageListItemTeamUpWelcome_Query')
  expect(screen.queryByRole('button')).toBeNull()
  const wait = 'Stay here until you get your invitation from Bruno.'
  expect(screen.getByText(wait)).toBeTruthy()
  unmount()

  const { user } = show({ ...welcome, chat: { raidLobbyHostUserId: 'ada' } }, startRaid('ada'))
  expect(screen.queryByText(wait)).toBeNull()
  await bringIntoView()
  await user.click(await screen.findByRole('button', { name: 'Copy trainer names' }))
  expect(copy).toHaveBeenCalledExactlyOnceWith({ string: 'Ana,Bo' })
  expect(trackClientTeamUpAction.mock.calls).toEqual([
    ['TeamUpV2HostCopyTrainerNames', { dropId: GYM, userIds: ['bruno', 'greta'], source: 'chat-message' }],
  ])
  expect(screen.getByRole('link', { name: 'Go to Raid' })).toBeTruthy()
})

it('the text stays when the raid can’t be loaded, and when it names nobody', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const metadata = { mrlRaidLobbyChatHostDisplayName: 7, mrlRaidLobbyChatJoinerTrainerNames: 'Ana' }
  const { backend } = show({ ...welcome, metadata })
  backend.control.answer('MessageListItemTeamUpWelcome_Query', { status: 500 })
  await bringIntoView()
  expect(await screen.findByRole('button', { name: 'Retry' })).toBeTruthy()
  expect(screen.getByText('Welcome! You’re all here for the same raid.')).toBeTruthy()
})
