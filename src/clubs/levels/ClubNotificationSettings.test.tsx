import { screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import ClubNotificationSettings from './ClubNotificationSettings'
import ClubNotificationSettingsChannels from './ClubNotificationSettingsChannels'

const CLUB_ID = 'riverside-raiders'
const NAME = 'UpdateUserClubSettingMutation'

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

interface Options {
  level?: string
  isMuted?: boolean
  hasAllMessages?: boolean
  Page?: typeof ClubNotificationSettings
}

async function open({
  level,
  isMuted = false,
  hasAllMessages = false,
  Page = ClubNotificationSettings,
}: Options = {}) {
  const backend = startBackend()
  const { clubSettings } = backend.data.clubMembers.byPerson.get('ada')
  if (level) clubSettings[CLUB_ID] = { notificationSetting: level, isMuted }
  const hasFeatureFlag = (flag: FeatureFlag) =>
    hasAllMessages && flag === FeatureFlag.ALL_MESSAGES_NOTIFICATIONS
  const { user } = renderWithBackend(
    <ToastProvider>
      <FeatureFlagContext value={{ hasFeatureFlag }}>
        <Page clubId={CLUB_ID} close={() => {}} closeMenu={() => {}} />
      </FeatureFlagContext>
    </ToastProvider>,
    backend,
  )
  await screen.findAllByRole('group', { name: /notifications/i })
  return {
    backend,
    clubSettings,
    choose: async (row: string) => user.click(await screen.findByRole('button', { name: row })),
    mute: async (name = 'Riverside Raiders') =>
      user.click(await screen.findByText(`Mute ${name}`, { selector: 'ion-toggle *' })),
    getSaved: (name = NAME) => backend.control.getReceived(name).map(({ variables }) => variables?.input),
  }
}

const readLevels = () =>
  screen
    .getAllByRole('button')
    .filter((row) => row.hasAttribute('aria-pressed'))
    .map((row) => (row.getAttribute('aria-pressed') === 'true' ? `[${row.textContent}]` : row.textContent))

it.each([
  ['unset', false, ['[Only mentions]', 'Nothing'], 'mentions'],
  ['none', true, ['All messages', 'Only mentions', '[Nothing]'], 'none'],
  ['all', false, ['Only mentions', 'Nothing'], 'all'],
])('a group with the level "%s" (all messages offered: %s) keeps it when it is muted', async (...row) => {
  const [level, hasAllMessages, levels, saved] = row
  const { mute, getSaved } = await open({ level, hasAllMessages })
  await waitFor(() => expect(readLevels()).toEqual(levels))
  await mute()
  await waitFor(() =>
    expect(getSaved()).toEqual([{ clubId: CLUB_ID, notificationSetting: saved, isMuted: true }]),
  )
})

it('the level and the switch are saved together, and a muted group’s levels and channels are disabled at once', async () => {
  const { choose, mute, getSaved, clubSettings } = await open()
  await choose('Nothing')
  await mute()
  expect(screen.queryByRole('button')).toBeNull()
  expect(getSaved()).toEqual([])
  await waitFor(() => expect(clubSettings[CLUB_ID]).toEqual({ notificationSetting: 'none', isMuted: true }))
  expect(getSaved()).toHaveLength(1)
})

it('turns a level back and says so when it could not be saved', async () => {
  const { backend, choose } = await open()
  backend.control.answer(NAME, { status: 500, times: 2 })
  await choose('Nothing')
  expect(readLevels()).toEqual(['Only mentions', '[Nothing]'])
  await screen.findByText('Sorry, something went wrong. Please try again.')
  expect(readLevels()).toEqual(['[Only mentions]', 'Nothing'])
})

it.each([
  ['unset', 'Only mentions'],
  ['all', 'All messages'],
])('by default, a channel follows its group, whose level "%s" it names', async (level, name) => {
  const { choose, getSaved } = await open({ level, Page: ClubNotificationSettingsChannels })
  await choose('General')
  await waitFor(() => expect(readLevels()).toEqual([`[Group Default (${name})]`, 'Only mentions', 'Nothing']))
  await choose('Nothing')
  await waitFor(() =>
    expect(getSaved('UpdateUserTextChannelSettingMutation')).toEqual([
      { channelId: expect.any(String), notificationSetting: 'none', isMuted: false },
    ]),
  )
})

it('a channel of a muted group shows as muted, whatever is chosen for it', async () => {
  const { choose } = await open({
    level: 'all',
    isMuted: true,
    Page: ClubNotificationSettingsChannels,
  })
  await choose('General')
  await screen.findByText("You won't get notifications from a muted group or its channels.")
  const toggle = document.querySelector('ion-toggle')!
  expect([toggle.checked, toggle.disabled]).toEqual([true, true])
})
