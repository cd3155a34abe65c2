// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getMapObjectPath } from '../../src/core/navigation/routes/mapObjectPaths'
import { type Backend, createBackend } from '../createBackend'
import { sendMutation, tryMutation } from '../graphql/sendMutation'
import { sendOperation } from '../graphql/sendOperation'
import type { PostOnMap } from './Post'
import { putPostOnMap } from './putPostOnMap'

const PLACE = { lat: 51.5, lng: -0.1 }
const DUCKS = 'ducks-post'

const LIKE = {
  entityId: DUCKS,
  entityType: 'post',
  emojiName: 'heart',
  emojiId: '',
  quillmarChannelId: '',
  pubnubChannelName: '',
  chatv2MessageId: '',
}

let backend: Backend
/** Bruno has just posted something for everyone. Ada is his friend, Cleo is not. */
let ducks: PostOnMap
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2030-05-04T12:00:00Z') })
  backend = createBackend()
  ducks = putPostOnMap(backend.data, 'ducks', PLACE, { photoIds: [], body: 'Ducks!', authorId: 'bruno' })
})
afterEach(() => void vi.useRealTimers())

const EVERYWHERE = `query ($box: MapObjectsInLatLngBoundsInput!, $channel: RealityChannelMapObjectsInLatLngBoundsInput!) {
  mapObjectsById(ids: ["ducks"]) { id post { body } }
  mapObjectsInLatLngBounds(input: $box) { id post { body } }
  realityChannelMapObjectsInLatLngBounds(input: $channel) { id post { body } }
  postById(postId: "${DUCKS}") { body }
}`

/**
 * Counts in how many of the four ways somebody finds the post. An empty name stands for somebody who is not signed in.
 */
async function countFindings(as: string): Promise<number> {
  const bounds = { sw: { lat: 51.499, lng: -0.101 }, ne: { lat: 51.501, lng: -0.099 } }
  const box = { bounds, sources: [], mapObjectTypes: ['POST'] }
  const sources = [{ name: 'here', dropTypes: ['POST'] }]
  const channel = { bounds, zoomLevel: 17, sources, realityChannelId: '' }
  const { data } = await sendOperation(backend, EVERYWHERE, { box, channel }, { as })
  const answer = JSON.stringify(data)
  // By its id, the app learns that there is nothing to show. Lists don't even contain its place.
  expect(answer.split('"ducks"')).toHaveLength(answer.includes('Ducks!') ? 4 : 2)
  return answer.split('Ducks!').length - 1
}

const setVisibility = (visibility: string) =>
  sendMutation(backend, 'bruno', 'updatePost', { postId: DUCKS, visibility }, 'post { visibility }')

const like = (as: string) => tryMutation(backend, as, 'addReaction', LIKE, 'count')
const unlike = (as: string) => tryMutation(backend, as, 'removeReaction', LIKE, 'count')

it.each<[visibility: string, isHidden: boolean, readers: string[]]>([
  ['EVERYONE', false, ['bruno', 'ada', 'cleo', '']],
  ['FRIENDS', false, ['bruno', 'ada']],
  ['ONLY_ME', false, ['bruno']],
  ['EVERYONE', true, ['bruno']],
])(
  'a post for %s, under review: %s, is only in the responses to %j',
  async (visibility, isHidden, readers) => {
    expect(await countFindings('cleo')).toBe(4)
    expect(await setVisibility(visibility)).toEqual({ post: { visibility } })
    ducks.isHidden = isHidden
    for (const person of ['bruno', 'ada', 'cleo', '']) {
      expect(await countFindings(person), person).toBe(readers.includes(person) ? 4 : 0)
    }
    expect(await like('cleo')).toEqual(readers.includes('cleo') ? { count: 1 } : 'refused')
  },
)

it('reaches nobody whom its author has blocked', async () => {
  backend.data.blocks.get('bruno').blockedIds = ['cleo']
  expect(await countFindings('cleo')).toBe(0)
})

it('disappears after a day, even for its author', async () => {
  vi.setSystemTime('2030-05-05T11:59:00Z')
  expect(await countFindings('cleo')).toBe(4)
  vi.setSystemTime('2030-05-05T12:00:00Z')
  expect(await countFindings('cleo')).toBe(0)
  expect(await countFindings('bruno')).toBe(0)
})

it.each([
  ['ada', 'ONLY_ME'],
  ['bruno', 'toString'],
])('does not let %s change the audience to %s', async (as, visibility) => {
  expect(await tryMutation(backend, as, 'updatePost', { postId: DUCKS, visibility })).toBe('refused')
  expect(await countFindings('cleo')).toBe(4)
})

it('can be reported by somebody who saw it before it was deleted', async () => {
  await sendMutation(backend, 'bruno', 'deletePost', { postId: DUCKS })
  const report = { postId: DUCKS, reason: 301, customReportReason: '' }
  expect(await tryMutation(backend, 'ada', 'reportPost', report, 'success')).toEqual({ success: true })
  expect(await tryMutation(backend, 'bruno', 'reportPost', report, 'success')).toEqual({ success: false })
})

it('tells its author’s phones who has liked it, once', async () => {
  const phone = { fcmToken: 'phone', game: 'quillmar', os: 'ios' }
  await sendMutation(backend, 'bruno', 'registerFcmToken', phone)
  expect(await like('bruno')).toEqual({ count: 1 })
  expect(await like('ada')).toEqual({ count: 2 })
  expect(await tryMutation(backend, 'ada', 'removeReaction', LIKE, 'count')).toEqual({ count: 1 })
  expect(await like('ada')).toEqual({ count: 2 })
  expect(await unlike('ada')).toEqual({ count: 1 })
  expect(await like('ada')).toEqual({ count: 2 })
  expect(backend.data.pushNotifications.rung).toEqual([
    {
      personId: 'bruno',
      type: 'post_liked',
      senderId: 'ada',
      quillmarPayload: getMapObjectPath('51.5', '-0.1', 'ducks', 'MRL'),
    },
  ])
})
