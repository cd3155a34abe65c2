// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../../createBackend'
import { sendMutation, tryMutation } from '../../graphql/sendMutation'

const POST = {
  game: '',
  location: { lat: 51.5, lng: -0.1 },
  photoId: 'boat',
  body: 'Ducks!',
  visibility: 'EVERYONE',
  isLocationObfuscated: false,
  source: 'GRIMH',
  postType: 'DEFAULT',
}

/** A backend in which Ada is friends with Bruno, and Cleo is near. All want to hear of posts. */
async function start() {
  const backend = createBackend()
  const { data } = backend
  backend.control.changePerson('ada', { friendIds: ['bruno'] })
  for (const id of ['ada', 'bruno', 'cleo', 'greta']) {
    data.location.set(id, id === 'cleo' ? '[-0.1, 51.51]' : '[-0.1, 55]')
    data.pushNotifications.tokens.get(id).add(id)
    data.notifications.get(id).notificationSettings.postCreatedNearMeScope = 'anyone'
  }
  await sendMutation(backend, 'ada', 'processStagingImage', { photoId: POST.photoId })
  return backend
}

it.each([
  ['EVERYONE', ['bruno: post_created', 'cleo: post_created_near_me']],
  ['FRIENDS', ['bruno: post_created']],
  ['ONLY_ME', []],
])('a post for %s rings: %j', async (visibility, expected) => {
  const backend = await start()
  const fields = 'post { game location { cellId } } mapObject { id }'
  const { post, mapObject } = await sendMutation(
    backend,
    'ada',
    'createPost',
    { ...POST, visibility },
    fields,
  )
  expect(post).toMatchObject({ game: 'GRIMH', location: { cellId: expect.any(String) } })
  const { rung } = backend.data.pushNotifications
  expect(rung.map(({ personId, type }) => `${personId}: ${type}`)).toEqual(expected)
  const quillmarPayload = expect.stringContaining(mapObject.id)
  for (const ring of rung) expect(ring).toMatchObject({ senderId: 'ada', quillmarPayload })
})

it.each([
  ['[-0.1, 51.51]', ['post_created_near_me']],
  ['[-0.1, 55]', []],
])('a friend at %s who wants to hear only of posts nearby hears of: %j', async (position, expected) => {
  const backend = await start()
  const { data } = backend
  data.location.set('bruno', position)
  data.notifications.get('bruno').notificationSettings.postFriendCreatedScope = 'none'
  await sendMutation(backend, 'ada', 'createPost', { ...POST, visibility: 'FRIENDS' }, 'post { id }')
  expect(data.pushNotifications.rung.map(({ type }) => type)).toEqual(expected)
})

it.each([
  { photoId: 'bench' },
  { photoId: 'lost' },
  { postType: 'AR_CATCH_CARD' },
  { location: { lat: 95, lng: 0 } },
  { visibility: 'toString' },
  { body: 'a'.repeat(301) },
])('refuses a post with %j', async (change) => {
  expect(await tryMutation(await start(), 'ada', 'createPost', { ...POST, ...change })).toBe('refused')
})
