// @vitest-environment node
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { Upstream } from '../../src/core/realtime/frames'
import { findUser } from '../accounts/accounts'
import { topicsOfChannel } from '../chat/topicsOfChannel'
import { type Backend, createBackend } from '../createBackend'
import { sendMutation, tryMutation } from '../graphql/sendMutation'
import { sendOperation } from '../graphql/sendOperation'
import { topicOfClub } from './Club'
import { publishClubChange } from './publishClubChange'

let backend: Backend
beforeEach(() => {
  backend = createBackend()
})

const send = (as: string, query: string) => sendOperation(backend, query, {}, { as })

const change = (as: string, name: string, input: object, fields?: string) =>
  tryMutation(backend, as, name, input, fields)

const RAIDERS = 'riverside-raiders'
const findClub = (id = RAIDERS) => backend.data.clubs.find((club) => club.id === id)!
const roleOf = (name: string) => `${RAIDERS}-${name}`

/** All values in a response, except false, null and empty ones. */
const readAnswer = (answer: unknown): unknown[] =>
  answer && typeof answer === 'object' ? Object.values(answer).flatMap(readAnswer) : answer ? [answer] : []

/**
 * Subscribes a device to everything that happens in a group and its first channel. Returns the function that gets the
 * pushes.
 */
function listen(personId: string, clubId: string) {
  const topics = [
    { namespace: 'quillmar', topicId: topicOfClub({ id: clubId }) },
    { namespace: 'chatv2', topicId: topicsOfChannel(`${clubId}-general`).chatV2TopicId },
  ]
  const { accounts, realtime } = backend.data
  const send = vi.fn()
  const connection = realtime.open(findUser(accounts, personId)!, { send, close() {} })
  connection.receive(Upstream.encode({ requestId: 1n, subscribe: { topics } }))
  send.mockClear()
  return send
}

const PEOPLE = '{ edges { node { id } } }'

/** Queries about a group, given its id and its owner's, that are answered only for people who may look into it. */
const QUESTIONS: ((club: string, owner: string) => string)[] = [
  (club) => `club(id: "${club}") { members ${PEOPLE} }`,
  (club) => `club(id: "${club}") { activeMembers ${PEOPLE} }`,
  (club, owner) => `club(id: "${club}") { memberSearch(username: "${owner}") { id } }`,
  (club) => `club(id: "${club}") { channels { edges { node { name } } } }`,
  (club) => `club(id: "${club}") { activeFeed { edges { node { ... on Event { name } } } } }`,
  (club) => `club(id: "${club}") { archivedFeed { edges { node { ... on Event { name } } } } }`,
  () => `event(id: "night-owls-council") { club { members ${PEOPLE} } }`,
  (club, owner) => `userById(id: "${owner}") { memberOf(filterById: ["${club}"]) { edges { node { id } } } }`,
  (club, owner) => `userById(id: "${owner}") { clubRoles(clubId: "${club}") { name } }`,
  (club, owner) => `userById(id: "${owner}") { clubRank(clubId: "${club}") }`,
  (club, owner) => `userById(id: "${owner}") { isMember(clubId: "${club}") }`,
  (club) => `mostRecentMessageByChannel(input: { channelIds: ["${club}-general"] }) { mostRecentMessageMap }`,
  (club) => `channel(id: "${club}-general") { name }`,
  (club) =>
    `messagesFromHistoryV2(input: { channelId: "${club}-general", count: 9, before: "", after: "", cursorsAreMessageIds: true }) { messages { message { content } } }`,
]

describe.each([
  ['a private group', 'night-owls', 'bruno', 'farid'],
  ['a group under legal hold', 'sealed-vault', 'ada', 'greta'],
  ['a group that has banned the caller', 'windmill-watchers', 'ada', 'bruno'],
])('%s is closed', (_, clubId, insider, outsider) => {
  beforeEach(() => {
    for (const id of ['night-owls-council', 'lamplight-stroll']) {
      backend.data.meetups.known.get(id)!.clubId = clubId
    }
    findClub(clubId).creatorId = insider
    backend.control.say(insider, `${clubId}-general`, 'Hello')
  })

  it.each(QUESTIONS.map((ask) => ask(clubId, insider)))('to { %s }', async (question) => {
    expect(readAnswer((await send(insider, `{ ${question} }`)).data)).not.toEqual([])
    expect(readAnswer((await send(outsider, `{ ${question} }`)).data)).toEqual([])
  })

  it('to anybody who has learned its topics', () => {
    const heard = [insider, outsider].map((id) => listen(id, clubId))
    publishClubChange(backend.data, findClub(clubId))
    expect(heard.map(({ mock }) => mock.calls.length)).toEqual([1, 0])
    backend.control.say(insider, `${clubId}-general`, 'Anybody here?')
    expect(heard[0]!.mock.calls.length).toBeGreaterThan(1)
    expect(heard[1]).not.toHaveBeenCalled()
  })
})

describe('a private group', () => {
  it('is unknown to people who are not in it', async () => {
    backend.data.meetups.known.get('harbour-walk')!.clubId = 'night-owls'
    const query =
      '{ club(id: "night-owls") { name } event(id: "harbour-walk") { clubId club { name } members { edges { node { id } } } } }'
    expect((await send('farid', query)).data).toEqual({
      club: null,
      event: { clubId: null, club: null, members: { edges: [] } },
    })
    const club = { clubId: 'night-owls' }
    expect(await change('farid', 'leaveClub', club, 'club { name }')).toEqual({ club: null })
    expect(await change('farid', 'leaveClub', { clubId: 'nowhere' }, 'club { name }')).toEqual({ club: null })
  })

  it('tells the other devices of somebody who leaves it, but nothing after that', async () => {
    backend.control.changePerson('ada', { isSuperAdmin: false })
    const heard = listen('ada', 'night-owls')
    await change('ada', 'leaveClub', { clubId: 'night-owls' })
    expect(heard).toHaveBeenCalledOnce()
    backend.control.say('bruno', 'night-owls-general', 'Are they gone?')
    expect(heard).toHaveBeenCalledOnce()
  })

  it('is open to super admins, who come to moderate it', async () => {
    backend.control.changePerson('farid', { isSuperAdmin: true })
    const query = '{ club(id: "night-owls") { amIMember } channel(id: "night-owls-general") { name } }'
    const { data } = await send('farid', query)
    expect(data).toEqual({ club: { amIMember: false }, channel: { name: 'General' } })
  })

  it('can only be joined with an invitation', async () => {
    const invite = { inviteId: 'greta-to-night-owls', senderId: 'bruno', clubId: 'night-owls' }
    expect(await change('greta', 'joinClub', { clubId: 'night-owls' })).toBe('refused')
    expect(await change('farid', 'acceptClubInvite', invite)).toBe('refused')
    const answer = { club: { amIMember: true } }
    // The first response can get lost.
    for (const _ of [1, 2]) {
      expect(await change('greta', 'acceptClubInvite', invite, 'club { amIMember }')).toEqual(answer)
    }
    expect(findClub('night-owls').memberIds.filter((id) => id === 'greta')).toHaveLength(1)
  })
})

it('shuts out people who are banned, until the ban is lifted', async () => {
  const ban = { clubId: RAIDERS, userId: 'bruno', reason: '' }
  const query = `{ club(id: "${RAIDERS}") { amIBanned amIMember channels { edges { node { id } } } } }`
  expect(await change('ada', 'banUser', ban, 'success')).toEqual({ success: true })
  const { data } = await send('bruno', query)
  expect(data.club).toEqual({ amIBanned: true, amIMember: false, channels: { edges: [] } })
  expect((await send('bruno', `{ channel(id: "${RAIDERS}-general") { name } }`)).data).toEqual({
    channel: null,
  })
  expect(await change('bruno', 'joinClub', { clubId: RAIDERS })).toBe(100)
  expect(
    await change('ada', 'inviteToClub', { clubId: RAIDERS, recipientId: 'bruno', viaDirectMessage: true }),
  ).toBe(100)
  await change('ada', 'unbanUser', { clubId: RAIDERS, userId: 'bruno' })
  expect(await change('bruno', 'joinClub', { clubId: RAIDERS }, 'club { amIMember }')).toEqual({
    club: { amIMember: true },
  })
})

it('lets people change a group only as far as their role allows', async () => {
  const { roles, memberIds } = findClub()
  memberIds.push('greta', 'farid', 'lena')
  roles.set('greta', 'Admin').set('farid', 'Chat Moderator')
  const target = (userId: string) => ({ clubId: RAIDERS, userId })
  const assign = (userId: string, role = 'Admin') => ({ ...target(userId), roleIds: [roleOf(role)] })
  const channel = { clubId: RAIDERS, name: 'photos', type: 'text' }
  const attempts: [string, string, object, unknown][] = [
    ['lena', 'banUser', { ...target('bruno'), reason: '' }, 115],
    ['farid', 'assignRolesToUser', assign('bruno'), 115],
    ['greta', 'banUser', { ...target('ada'), reason: '' }, 103],
    ['greta', 'assignRolesToUser', { ...target('lena'), roleIds: [] }, 'refused'],
    ['greta', 'transferClubOwnership', target('greta'), 115],
    ['greta', 'deleteClub', { clubId: RAIDERS }, 115],
    ['lena', 'createChannel', channel, 'refused'],
    ['greta', 'createChannel', { ...channel, name: 'stupid' }, 301],
    ['greta', 'createChannel', { ...channel, name: 'my photos' }, 206],
    ['lena', 'deleteChannel', { channelId: `${RAIDERS}-general` }, 'refused'],
    ['greta', 'unlinkDiscordGuild', { clubId: RAIDERS }, 'refused'],
    ['ada', 'leaveClub', { clubId: RAIDERS }, 103],
    ['greta', 'suspendUserUntilExpiration', { userId: 'lena', expirationTime: '2099-01-01' }, 115],
  ]
  const answers = []
  for (const [as, name, input] of attempts) answers.push(await change(as, name, input))
  expect(answers).toEqual(attempts.map(([, , , refusal]) => refusal))

  await change('greta', 'assignRolesToUser', assign('lena'))
  // They have the same rank now.
  expect(await change('greta', 'removeAdminRole', target('lena'))).toBe(115)
  await change('ada', 'assignRolesToUser', assign('lena', 'Chat Moderator'))
  expect(roles.get('lena')).toBe('Chat Moderator')
  await change('ada', 'transferClubOwnership', target('lena'))
  expect([findClub().creatorId, roles.get('ada'), roles.has('lena')]).toEqual(['lena', 'Admin', false])
})

const FORM = {
  name: 'Morning Milers',
  visibility: 'public',
  location: '[13.4, 52.5]',
  address: 'Mill lane',
  disableChannelCreation: true,
  onlyAllowAdminsToCreateEvents: true,
  game: 'MRL',
  createdByCommunityAmbassador: false,
}

it.each([
  [{ name: ' ab ' }, 205, undefined],
  [{ name: 'Stupid people' }, 311, [309]],
  [{ name: 'Stupid people', address: 'The old prison' }, 311, [309, 304]],
  [{ address: 'Idiots lane' }, 311, [312]],
])('refuses a group with %j', async (wrong, code, subCodes) => {
  await expect(sendMutation(backend, 'bruno', 'createClub', { ...FORM, ...wrong })).rejects.toMatchObject({
    extensions: { code, ...(subCodes && { subCodes }) },
  })
})

it('keeps the order of groups and channels that people choose', async () => {
  const entries = ['weekend-wanderers', 'market-marathon', 'night-owls', 'nowhere'].map((clubId) => ({
    clubId,
  }))
  await change('bruno', 'orderClubs', { entries })
  const { data } = await send('bruno', '{ orderedMemberOf { ... on ClubOrder { club { id } } } }')
  const ids = data.orderedMemberOf.map(({ club }: { club: { id: string } }) => club.id)
  expect(ids.slice(0, 4)).toEqual(['weekend-wanderers', 'market-marathon', 'night-owls', 'beacon-lighters'])

  const [general, raids, news] = findClub().channels.map(({ id }) => id)
  await change('ada', 'orderClubChannels', { clubId: RAIDERS, partialChannelIds: [news, general] })
  expect(findClub().channels.map(({ id }) => id)).toEqual([news, raids, general])
})
