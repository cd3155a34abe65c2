import { describe, expect, it } from 'vitest'
import { createBackend } from '../createBackend'
import { sendMutation } from '../graphql/sendMutation'
import { sendOperation } from '../graphql/sendOperation'

const UPDATE = `mutation Update($input: UpdateDMChannelInput!) {
  updateDMChannel(input: $input) { channel { name photoId avatarUrl } }
}`
const input = { channelId: 'sunday-walkers', newName: 'Walkers', updatePhoto: false }

it('shows the face of the person somebody is talking to', async () => {
  const query = '{ dmChannelsByName(name: "") { id avatarUrl } }'
  const { data } = await sendOperation(createBackend(), query, {}, { as: 'ada' })
  const avatarUrl = expect.stringMatching(/\/images\/people\/bruno$/)
  expect(data.dmChannelsByName).toContainEqual({ id: 'ada-bruno', avatarUrl })
})

it('shows people’s conversations to nobody else', async () => {
  const query = '{ userById(id: "bruno") { dmChannelsConnection(first: 9) { edges { node { id } } } } }'
  const read = async (as: string) => (await sendOperation(createBackend(), query, {}, { as })).data.userById
  expect(await read('greta')).toEqual({ dmChannelsConnection: { edges: [] } })
  expect((await read('bruno')).dmChannelsConnection.edges).not.toEqual([])
})

it('keeps a gym as it was when somebody shared it', async () => {
  const backend = createBackend()
  const id = 'mrl-gym-12800-8516-1'
  const raid = { rating: 5, bossName: 'Duskel', endTime: '2030-01-01' }
  backend.control.changeMapObject(id, { mrlGym: { name: 'The Proud Lion', raid } })
  const input = { mapObjectId: id, channelIds: ['lake-crew'] }
  await sendMutation(backend, 'ada', 'shareMapObject', input)
  backend.control.changeMapObject(id, { mrlGym: { raid: null } })
  const location = { latitude: expect.closeTo(51.48, 2), longitude: expect.closeTo(0, 2) }
  expect(backend.data.messages.get('lake-crew')[0]!.metadata).toEqual({
    mapObjectSnapshot: {
      id,
      mapObjectType: 'MRL_GYM',
      mrlGym: { name: 'The Proud Lion', location, raid },
    },
  })
})

it('lets nobody share into other people’s conversations', async () => {
  const backend = createBackend()
  const input = { mapObjectId: 'mrl-gym-12800-8516-1', channelIds: ['ada-bruno'] }
  await expect(sendMutation(backend, 'greta', 'shareMapObject', input)).rejects.toThrow()
})

describe('a group conversation', () => {
  // Runs in the simulated window, which has its own classes for requests, forms and files instead of Node's.
  it('accepts a photo that comes with the request, and can lose it again', async () => {
    const backend = createBackend()
    const { sessionToken, csrfToken } = backend.control.openSession('ada')
    const photo = new File([new Uint8Array([0, 13, 10, 255])], 'photo.png', { type: 'image/png' })
    const form = new FormData()
    const variables = { input: { ...input, updatePhoto: true, avatarFile: null } }
    form.append('operations', JSON.stringify({ query: UPDATE, variables }))
    form.append('map', JSON.stringify({ 'input.avatarFile': ['variables.input.avatarFile'] }))
    form.append('input.avatarFile', photo)
    const headers = { Authorization: `Bearer ${sessionToken}`, 'X-Csrf-Token': csrfToken }
    const response = await backend.fetch(
      new Request(`${location.origin}/graphql`, { method: 'POST', body: form, headers }),
    )
    const { channel } = (await response!.json()).data.updateDMChannel
    expect(channel).toMatchObject({
      name: 'Walkers',
      avatarUrl: `${location.origin}/images/${channel.photoId}`,
    })

    const picture = await backend.fetch(new Request(channel.avatarUrl))
    expect(picture!.headers.get('Content-Type')).toBe('image/png')
    expect(new Uint8Array(await picture!.arrayBuffer())).toEqual(new Uint8Array([0, 13, 10, 255]))

    const { data } = await sendOperation(
      backend,
      UPDATE,
      { input: { ...input, updatePhoto: true } },
      { as: 'bruno' },
    )
    expect(data.updateDMChannel.channel).toEqual({ name: 'Walkers', photoId: null, avatarUrl: null })
  })

  it.each([
    ['a name that is too short', 'ada', { newName: ' ab ' }, { code: 206, display: true }],
    ['somebody who is not in it', 'cleo', {}, { display: false }],
    ['a caller without a session', undefined, {}, { display: false }],
  ])('refuses %s', async (_, as, changes, extensions) => {
    const { status, data, errors } = await sendOperation(
      createBackend(),
      UPDATE,
      { input: { ...input, ...changes } },
      { as },
    )
    expect({ status, data }).toEqual({ status: 200, data: null })
    expect(errors[0].extensions).toEqual(extensions)
  })
})
