// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../../createBackend'
import { sendOperation } from '../../graphql/sendOperation'

it('begins and ends a friendship for both', async () => {
  const backend = createBackend()
  const findFriends = async (as: string) => {
    const { data } = await sendOperation(backend, '{ me { friendsList { userId } } }', {}, { as })
    return data.me.friendsList.map(({ userId }: { userId: string }) => userId)
  }
  backend.control.changePerson('ada', { friendIds: ['bruno', 'greta', 'ivo'] })
  expect(await findFriends('bruno')).toEqual(['ada'])
  backend.control.changePerson('cleo', { friendIds: ['farid', 'ada'] })
  expect(await findFriends('ada')).toEqual(['bruno', 'greta', 'ivo', 'cleo'])
  backend.control.changePerson('ada', { friendIds: ['greta'] })
  expect(await findFriends('greta')).toEqual(['ada'])
  expect(await findFriends('bruno')).toEqual([])
  expect(await findFriends('cleo')).toEqual(['farid'])
})

it('makes friends of people who agree, tells both, and takes back invitations without an answer', async () => {
  const backend = createBackend()
  const send = async (as: string, field: string) => {
    const { data, errors } = await sendOperation(backend, `mutation { ${field} }`, {}, { as })
    return data ?? errors
  }
  const readNotifications = async (as: string) => {
    const query =
      '{ me { hasUnreadNotifications receivedNotifications(first: 9) { edges { node { type metadata } } } } }'
    const { data } = await sendOperation(backend, query, {}, { as })
    const { hasUnreadNotifications, receivedNotifications } = data.me
    return [
      hasUnreadNotifications,
      ...receivedNotifications.edges.map(({ node }: { node: object }) => Object.values(node)),
    ]
  }
  const invite = (id: string) => `createFriendInvite(input: { userId: "${id}" }) { success }`

  await send('greta', invite('bruno'))
  await send('greta', 'cancelFriendInvite(input: { recipientId: "bruno" }) { success }')
  expect((await readNotifications('bruno')).slice(1)).toEqual([])
  expect(
    await send('bruno', 'acceptFriendInvite(input: { senderId: "greta" }) { user { id } }'),
  ).toMatchObject([{ extensions: { code: 110 } }])

  await send('greta', invite('bruno'))
  await send('greta', invite('bruno'))
  expect(await readNotifications('bruno')).toEqual([true, ['friend_invite_received', {}]])
  const accept = () =>
    send(
      'bruno',
      'acceptFriendInvite(input: { senderId: "greta" }) { notification { metadata } user { isMyFriend } }',
    )
  for (const answer of ['first', 'second']) {
    expect(await accept(), answer).toEqual({
      acceptFriendInvite: { notification: { metadata: { status: 'accepted' } }, user: { isMyFriend: true } },
    })
  }
  expect(await readNotifications('greta')).toEqual([true, ['friend_invite_accepted', {}]])
  expect(await send('greta', invite('bruno'))).toMatchObject([{ extensions: { code: 111, display: true } }])

  await send('bruno', 'blockUser(input: { userId: "greta" }) { user { isBlocked isMyFriend } }')
  expect(await send('greta', invite('bruno'))).toMatchObject([{ extensions: { code: 110, display: true } }])
})

it('suggests neither people who don’t want that nor those who have blocked the newcomer', async () => {
  const backend = createBackend()
  const suggest = async () => {
    const { data } = await sendOperation(
      backend,
      '{ getFriendRecommendations { user { id } } }',
      {},
      { as: 'cleo' },
    )
    return data.getFriendRecommendations.map(({ user }: { user: { id: string } }) => user.id)
  }
  const people = await suggest()
  backend.control.changePerson('bruno', { isIncludeAsFriendSuggestionAllowed: false })
  backend.data.blocks.get('keiko-ito').blockedIds = ['cleo']
  expect(await suggest()).toEqual(people.filter((id: string) => !['bruno', 'keiko-ito'].includes(id)))
})

it('tells the other devices of somebody who blocks or unblocks a person', async () => {
  const backend = createBackend()
  const { accounts, realtime } = backend.data
  let count = 0
  const greta = accounts.people.find(({ id }) => id === 'greta')!
  const connection = realtime.open(greta, { send: () => count++, close: () => {} })
  connection.topics.add('quillmar:user-greta')
  for (const change of ['blockUser', 'unblockUser']) {
    count = 0
    const text = `mutation { ${change}(input: { userId: "bruno" }) { user { id } } }`
    await sendOperation(backend, text, {}, { as: 'greta' })
    // One for their friendship, and one for the block.
    expect(count, change).toBe(2)
  }
})

it('returns somebody’s friends page by page, and finds them by all of their names', async () => {
  const backend = createBackend()
  const read = async (query: string) => (await sendOperation(backend, query, {}, { as: 'quirin' })).data
  const readPage = async (after: string) => {
    const page = `friendsListConnection(first: 50, after: "${after}")`
    const { me } = await read(
      `{ me { ${page} { edges { node { userId } } pageInfo { endCursor hasNextPage } } } }`,
    )
    return me.friendsListConnection
  }
  const first = await readPage('')
  const second = await readPage(first.pageInfo.endCursor)
  expect([first, second].map(({ edges, pageInfo }) => [edges.length, pageInfo.hasNextPage])).toEqual([
    [50, true],
    [10, false],
  ])
  for (const name of ['Malik', 'ZORA', ' foxgl']) {
    const { friendsByName } = await read(`{ friendsByName(queryName: "${name}") { userId } }`)
    expect(friendsByName, name).toEqual([{ userId: 'zora' }])
    const { dmChannelsByName } = await read(`{ dmChannelsByName(name: "${name}") { id } }`)
    expect(dmChannelsByName, name).toEqual([{ id: 'quirin-0' }])
  }
  expect(await read('{ friendsByName(queryName: "mila") { userId } }')).toEqual({ friendsByName: [] })
})
