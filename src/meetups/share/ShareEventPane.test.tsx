import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { PreferencesStore } from '@/core/storage/PreferencesStore'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { ToastContext, type Toasts } from '@/ui/toasts/ToastContext'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import type { Meetup } from '../../../backend/meetups/Meetup'
import { Address, getAddress } from '../../../testing/Address'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { tap } from '../../../testing/tap'
import { typeText } from '../../../testing/typeText'
import { MyMeetupCards } from '../card/MyMeetupCards.testing'
import EventDetailsQR from '../details/EventDetailsQR'
import { useOutsideShare } from './useOutsideShare'

beforeAll(() => Promise.all([import('../actions/OpenMeetupDialog'), import('@/chat/share/SharePane')]))

beforeEach(() => PreferencesStore.setPreferenceEnabled('dontShowRSVPInviteDialog', false))

/** Ada looks at the card of one meetup. */
async function openCard(changes: Partial<Meetup> = {}) {
  const backend = startBackend()
  const meetup = backend.data.meetups.known.get('sunday-picnic')!
  Object.assign(meetup, changes)
  backend.data.meetups.known = new Map([[meetup.id, meetup]])
  const { user } = renderWithBackend(
    <MemoryRouter>
      <ToastProvider>
        <MyMeetupCards />
        <Address />
      </ToastProvider>
    </MemoryRouter>,
    backend,
  )
  const openShare = async () => {
    await tap('More options')
    await tap('Share')
  }
  const choose = async (name: string) => user.click(await screen.findByText(name))
  return { backend, user, openShare, choose }
}
const sees = (text: string) => screen.findByText(text)

it.each([
  ['a conversation', undefined, 'Sunday walkers', '/messages/channel/sunday-walkers'],
  ['a group', 'Night Owls', 'General', '/clubs/night-owls/night-owls-general'],
])('sends a meetup to %s, and goes there', async (_, club, name, address) => {
  const { backend, openShare, choose } = await openCard()
  await openShare()
  expect(((await screen.findByRole('button', { name: 'Send' })) as HTMLButtonElement).disabled).toBe(true)
  if (club) await tap(club)
  else await choose('Lake crew')
  await choose(name)
  await sees(`${name} selected`)

  vi.spyOn(console, 'error').mockImplementation(() => {})
  backend.control.answer('ShareEventMutation', { status: 500 })
  await tap('Send')
  await sees('Sorry, something went wrong. Please try again.')
  expect(getAddress()).toBe('/')

  await tap('Send')
  await waitFor(() => expect(getAddress()).toBe(address))
  expect(backend.control.getReceived('ShareEventMutation').at(-1)!.variables).toEqual({
    input: { eventId: 'sunday-picnic', channelIds: [address.split('/').at(-1)] },
  })
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
})

it('refuses to share a group’s meetup for people who are not members, each time they try', async () => {
  const { openShare } = await openCard({ clubId: 'lantern-society' })
  for (const _ of [1, 2]) {
    await openShare()
    await sees('Join the group to share its meetups')
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  }
})

it('keeps a private meetup in its group', async () => {
  const { backend, openShare } = await openCard({ isPrivate: true })
  await openShare()
  await sees('General')
  expect(screen.queryByRole('button', { name: 'Direct message' })).toBeNull()
  await tap('Copy Link')
  await sees('Private meetups cannot be shared externally')
  expect(backend.control.getReceived('CreateLinkMutation')).toEqual([])
})

it('says so where a private meetup can’t be shared, since its group isn’t offered', async () => {
  renderWithBackend(
    <MemoryRouter>
      <ToastProvider>
        <EventDetailsQR
          isOpen
          close={() => {}}
          eventId="night-owls-council"
          shareEventRecipientSourceOverrides={['dm']}
        />
      </ToastProvider>
    </MemoryRouter>,
    startBackend(),
  )
  await tap('More options')
  await tap('Share')
  await sees('Private meetups cannot be shared externally')
})

it.each([
  ['falls back to the group’s list', 'riverside-raiders', ['r=feed&c=riverside-raiders&eid=sunday-picnic']],
  ['has no other link without a group', null, []],
])('a meetup without a short link %s', async (_, clubId, words) => {
  const share = vi.fn(async () => {})
  vi.stubGlobal('navigator', Object.assign(navigator, { share }))
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { backend, openShare } = await openCard({ clubId })
  backend.control.answer('CreateLinkMutation', { status: 500 })
  await openShare()
  await tap('Share')
  await sees('Sorry, something went wrong. Please try again.')
  const links = (share.mock.calls as unknown as [{ url: string }][]).map(([{ url }]) => new URL(url))
  expect(links.map(({ searchParams }) => atob(searchParams.get('deep_link_sub1')!))).toEqual(words)
})

function CopyButton() {
  const { handleShareShortLinkClick } = useOutsideShare({ id: 'sunday-picnic', name: '', isPrivate: false })
  return <UIAsyncButton onClick={() => handleShareShortLinkClick('COPY')}>Copy</UIAsyncButton>
}

it('copies the link to a meetup, and says once if there is none', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const tell = vi.fn()
  const toasts = { showErrorToast: tell, showSuccessToast: tell } as unknown as Toasts
  const { backend } = renderWithBackend(
    <ToastContext value={toasts}>
      <CopyButton />
    </ToastContext>,
  )
  await tap('Copy')
  await waitFor(() => expect(tell.mock.calls).toEqual([['COPIED']]))
  expect(await navigator.clipboard.readText()).toMatch(/\/e\/sunday-picnic$/)

  backend.control.answer('CreateLinkMutation', { status: 500 })
  await tap('Copy')
  await waitFor(() => expect(tell).toHaveBeenCalledTimes(2))
  await waitFor(() => expect(screen.getByRole('button').getAttribute('aria-busy')).toBe('false'))
  expect(tell.mock.calls.slice(1)).toEqual([['Sorry, something went wrong. Please try again.']])
})

it('finds a conversation, even after a failed search', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { backend, user, openShare } = await openCard()
  await openShare()
  await sees('Sunday walkers')
  document.querySelector('ion-input')!.dispatchEvent(new CustomEvent('ionFocus'))
  backend.control.answer('searchDmsByName_Query', { status: 500 })
  typeText('l')
  await sees('Sorry, something went wrong. Please try again.')
  typeText('bruno')
  await sees('Bruno Okafor')
  expect(screen.queryByText('Lake crew')).toBeNull()
  expect(screen.queryByText('Sorry, something went wrong. Please try again.')).toBeNull()
  typeText('nobody')
  await sees('No results found')
  await user.click(screen.getByRole('button', { name: 'Cancel' }))
  await sees('Lake crew')
  await tap('Direct message')
})

it.each([
  ['No, thanks', false],
  ['Yes, invite friends', true],
])('people who join are asked to invite friends: %s', async (answer, opensShare) => {
  const { user } = await openCard()
  await tap("I'm going")
  await tap("I'm Going")
  await user.click(await sees("Don't show again"))
  await tap(answer)
  await waitFor(() => expect(screen.queryByText("You're going to this meetup!")).toBeNull())
  if (opensShare) await screen.findByRole('button', { name: 'Send' })
  else expect(screen.queryByRole('dialog')).toBeNull()
  expect(PreferencesStore.isPreferenceEnabled('dontShowRSVPInviteDialog')).toBe(true)
})
