import { act, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { createDiscordSettings } from '../../../backend/clubs/discord'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import ClubConnections from './ClubConnections'

const SORRY = 'Sorry, something went wrong. Please try again.'

const REMINDERS = 'Post Meetup reminders'

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

const open = (clubId = 'riverside-raiders') => {
  const { backend, user } = renderWithBackend(
    <ToastProvider>
      <ClubConnections clubId={clubId} close={() => {}} closeMenu={() => {}} />
    </ToastProvider>,
  )
  const getClub = () => backend.data.clubs.find(({ id }) => id === clubId)!
  return { backend, user, getClub }
}

const getSwitch = (name: string) => screen.getByText(name).closest('ion-toggle')!

it('posts nothing without a channel, but still creates events', async () => {
  const { user, getClub } = open()
  await user.click(await screen.findByRole('button', { name: 'Clear' }))
  expect(getSwitch(REMINDERS)).toMatchObject({ disabled: true, checked: true })
  await user.click(screen.getByText('Create Discord events'))
  await waitFor(() =>
    expect(getClub().discord).toEqual({
      discordChannelId: '',
      disableNewMeetupMessages: false,
      disableNewsFeedMessages: true,
      disableCreateDiscordEvents: true,
      disableUpcomingMeetupMessages: false,
    }),
  )
})

it('shows a server that the owner has connected at Discord in the meantime', async () => {
  const { getClub } = open('harbour-hunters')
  await screen.findByText("This group isn't connected to a Discord server.")
  const setHidden = (isHidden: boolean) =>
    act(async () => {
      vi.spyOn(document, 'hidden', 'get').mockReturnValue(isHidden)
      document.dispatchEvent(new Event('visibilitychange'))
    })
  // The page only notices what follows once its effects have run.
  await act(async () => {})
  await setHidden(true)
  getClub().discord = createDiscordSettings()
  await setHidden(false)
  await screen.findByText('Riverside')
})

it('saves a first choice while the others are still unset', async () => {
  const { user, getClub } = open()
  const { discord } = getClub()
  for (const setting in discord) Object.assign(discord, { [setting]: null })
  await user.click(await screen.findByText('Create Discord events'))
  await waitFor(() =>
    expect(getClub().discord).toEqual({
      discordChannelId: '',
      disableNewMeetupMessages: false,
      disableNewsFeedMessages: false,
      disableCreateDiscordEvents: true,
      disableUpcomingMeetupMessages: false,
    }),
  )
})

it('turns a switch back and says so when it could not be saved', async () => {
  const { backend, user } = open()
  backend.control.answer('UpdateClubDiscordSettingsMutation', { status: 500, times: 2 })
  await user.click(await screen.findByText(REMINDERS))
  expect(getSwitch(REMINDERS).checked).toBe(false)
  await screen.findByText(SORRY)
  expect(getSwitch(REMINDERS).checked).toBe(true)
})

it('removes the connection once the owner has confirmed it, and keeps it if that fails', async () => {
  const { backend, user, getClub } = open()
  backend.control.answer('UnlinkDiscordGuildMutation', { status: 500 })
  await user.click(await screen.findByRole('button', { name: 'Remove, Discord' }))
  const remove = await screen.findByRole('button', { name: 'Remove' })
  await user.click(remove)
  await screen.findByText(SORRY)
  expect(getClub().discord).not.toBeNull()

  await user.click(remove)
  await screen.findByText("This group isn't connected to a Discord server.")
  expect(screen.queryByText(REMINDERS)).toBeNull()
  expect(getClub().discord).toBeNull()
})
