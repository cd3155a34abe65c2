import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { TimeMs } from '@/core/time/TimeMs'
import { getClubPermissions, topicOfClub } from '../../../backend/clubs/Club'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { tap } from '../../../testing/tap'
import { typeText } from '../../../testing/typeText'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { ClubPermissionsContext } from '../roles/ClubPermissionsContext'
import ClubMembers from './ClubMembers'

let backend: ReturnType<typeof startBackend>
beforeEach(() => {
  backend = startBackend()
  backend.control.changePerson('ada', { isSuperAdmin: false })
  vi.spyOn(console, 'error').mockReturnValue()
})

const findClub = (id: string) => backend.data.clubs.find((club) => club.id === id)!

async function open(clubId = 'riverside-raiders', flags: string[] = []) {
  const { user } = renderWithBackend(
    <MemoryRouter>
      <FeatureFlagContext value={{ hasFeatureFlag: (flag) => flags.includes(flag) }}>
        <ClubPermissionsContext value={getClubPermissions(findClub(clubId), 'ada')}>
          <ConnectedToGateway>
            <ClubMembers clubId={clubId} close={() => {}} closeMenu={() => {}} />
          </ConnectedToGateway>
        </ClubPermissionsContext>
      </FeatureFlagContext>
    </MemoryRouter>,
    backend,
  )
  await screen.findByRole('heading', { name: 'Members' })
  return {
    user,
    async search(text: string) {
      typeText(text)
      fireEvent.submit(document.querySelector('form')!)
    },
    async act(person: string, deed: string) {
      await tap(person)
      await tap(deed)
      const question = (await screen.findByRole('dialog', { name: /^Are you sure/ })).textContent
      await tap('Confirm')
      await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
      return question
    },
  }
}

/** The names under each heading. */
const getGroups = () =>
  screen.getAllByRole('heading').map((heading) => [
    heading.textContent,
    within(heading.parentElement!)
      .getAllByRole('button')
      .slice(0, 2)
      .map(({ textContent }) => textContent),
  ])

describe('for a member, offers', () => {
  const MODERATOR_FLAG = [FeatureFlag.ENABLE_CHAT_MODERATOR]
  it.each([
    {
      who: 'their owner everything but the suspension',
      person: 'Bruno Okafor',
      flags: MODERATOR_FLAG,
      offers: ['Make Admin', 'Make Chat Moderator', 'Transfer Ownership', 'Ban from Group'],
    },
    {
      who: 'their owner no moderation of chats without the flag for it',
      person: 'Bruno Okafor',
      offers: ['Make Admin', 'Transfer Ownership', 'Ban from Group'],
    },
    {
      who: 'an admin what can be changed about a chat moderator',
      club: 'harbour-hunters',
      role: 'Admin' as const,
      person: 'Nils Berg',
      flags: MODERATOR_FLAG,
      offers: ['Make Admin', 'Remove as Chat Moderator', 'Ban from Group'],
    },
    {
      who: 'an admin nothing against another admin',
      club: 'harbour-hunters',
      role: 'Admin' as const,
      person: 'Ines Costa',
      offers: [],
    },
    {
      who: 'a super admin without a role only the suspension',
      club: 'forgotten-fountain',
      isSuperAdmin: true,
      person: 'Greta Novak',
      offers: ['Suspend from Quillmar'],
    },
    {
      who: 'their owner, if a search has found them, only what needs no rank',
      person: 'Bruno Okafor',
      search: 'bruno',
      offers: ['Transfer Ownership'],
    },
  ])('$who', async ({ club, role, isSuperAdmin = false, person, search, flags, offers }) => {
    backend.control.changePerson('ada', { isSuperAdmin })
    if (role) findClub(club).roles.set('ada', role)
    const page = await open(club, flags)
    if (search) {
      await page.search(search)
      await waitFor(() => expect(screen.queryByText('Ada Fernsby')).toBeNull())
    }
    await tap(person)
    const drawer = within(await screen.findByRole('dialog', { name: person }))
    const [, ...rows] = drawer.getAllByRole('button').map(({ textContent }) => textContent)
    expect(rows).toEqual(['View Profile', ...offers, 'Cancel'])
  })

  it('nothing on the person’s own row', async () => {
    await open()
    await tap('Ada Fernsby')
    expect(screen.queryByRole('dialog')).toBeNull()
  })
})

it('shows at once who becomes an admin, is banned or is let in again', async () => {
  const { act, user } = await open()
  expect(getGroups()[0]).toEqual(['Owner', ['Ada Fernsby']])
  expect(await act('Bruno Okafor', 'Make Admin')).toMatch('make Bruno Okafor an admin?')
  await waitFor(() => expect(getGroups()[1]).toEqual(['Admin', ['Bruno Okafor']]))
  await act('Bruno Okafor', 'Ban from Group')
  await waitFor(() => expect(screen.queryByText('Bruno Okafor')).toBeNull())
  expect(backend.control.getReceived('BanUserMutation')[0]!.variables).toMatchObject({
    input: { clubId: 'riverside-raiders', userId: 'bruno', reason: 'No reason specified.' },
  })

  await user.click(screen.getByRole('tab', { name: 'BANNED' }))
  expect(await screen.findByText('@bruno')).toBeTruthy()
  await tap('Unban, Bruno Okafor')
  await tap('Confirm')
  await screen.findByText('Nobody is banned')
})

const refuse = (code: number) => ({ errors: [{ message: 'No', extensions: { code } }] })
const SORRY = 'Sorry, something went wrong.'

it.each([
  ['Ban from Group', 'BanUserMutation', refuse(103), 'Must transfer ownership before banning'],
  ['Ban from Group', 'BanUserMutation', refuse(115), "You don't have permission to do that."],
  ['Ban from Group', 'BanUserMutation', refuse(1), SORRY],
  ['Make Admin', 'AssignRolesToUserMutation', { status: 500 }, SORRY],
  ['Transfer Ownership', 'TransferClubOwnershipMutation', { status: 500 }, SORRY],
  ['Suspend from Quillmar', 'SuspendUserUntilExpirationMutation', { status: 500 }, SORRY],
])('"%s" says why it failed, and stays open for another attempt (%s, %j)', async (...row) => {
  const [deed, mutation, answer, reason] = row
  backend.control.changePerson('ada', { isSuperAdmin: true })
  backend.control.answer(mutation, answer)
  await open()
  await tap('Bruno Okafor')
  await tap(deed)
  await tap('Confirm')
  const question = await screen.findByRole('dialog', { name: /^Are you sure/ })
  expect((await within(question).findByRole('alert')).textContent).toBe(reason)
  expect(screen.getAllByText('Bruno Okafor').length).toBeGreaterThan(1)
  await tap('Confirm')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
})

it('hands a group over, and warns if that costs the group its badge', async () => {
  const club = findClub('riverside-raiders')
  club.badgeGrants = ['MARKED_CA_CLUB']
  const { act } = await open(undefined, [FeatureFlag.MRL_COMMUNITY_AMBASSADOR])
  expect(await act('Simran Singh', 'Transfer Ownership')).toMatch(
    /ownership of Riverside Raiders to Simran Singh\?\sSimran Singh is not a community ambassador/,
  )
  await waitFor(() => expect(getGroups()[0]![1]![0]).toBe('Simran Singh'))
})

it('treats a group as handed over if only the response was lost', async () => {
  backend.control.answer('TransferClubOwnershipMutation', { isDone: true, status: 504 })
  await open()
  await untilSubscribed(backend, topicOfClub(findClub('riverside-raiders')))
  await tap('Simran Singh')
  await tap('Transfer Ownership')
  await tap('Confirm')
  await screen.findByText(SORRY)
  await waitFor(() => expect(getGroups()[0]![1]![0]).toBe('Simran Singh'))
  await tap('Confirm')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
})

it('suspends for a week', async () => {
  backend.control.changePerson('ada', { isSuperAdmin: true })
  const { act } = await open()
  const begin = Date.now()
  await act('Bruno Okafor', 'Suspend from Quillmar')
  const { input } = backend.control.getReceived('SuspendUserUntilExpirationMutation')[0]!.variables as {
    input: { expirationTime: string }
  }
  const start = Date.parse(input.expirationTime) - TimeMs.WEEK
  expect(start).toBeGreaterThanOrEqual(begin)
  expect(start).toBeLessThanOrEqual(Date.now())
})

it('shows only what the newest search has found', async () => {
  const { search } = await open()
  const answerFirst = backend.control.hold('searchUsersInClub_Query')
  await search('bruno')
  await search('jansen')
  await screen.findByText('Sanne Jansen')
  answerFirst()
  await search('ja')
  expect(await screen.findByText('Search must have at least 3 characters')).toBeTruthy()
  expect(screen.queryByText('Bruno Okafor')).toBeNull()
  await search('nobody')
  await screen.findByText('No members found')
  await search('')
  await screen.findByText('Ada Fernsby')
})

it('finds a member by the username as it is shown', async () => {
  const { search } = await open()
  await search('@sanne-jansen')
  expect(await screen.findByText('Sanne Jansen')).toBeTruthy()
})

it('says so when the owner’s account is gone, and hides banned people from those who may not ban', async () => {
  await open('forgotten-fountain')
  expect(screen.getByRole('note').textContent).toMatch(/^This group's owner has deleted/)
  expect(screen.queryByRole('tab')).toBeNull()
})
