import { cleanup, screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { MemoryRouter } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { isReloadPrevented } from '@/core/loading/preventReload'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { putPostOnMap } from '../../../backend/posts/putPostOnMap'
import { Address, getAddress } from '../../../testing/Address'
import { goOffline } from '../../../testing/goOffline'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { findButton, tap } from '../../../testing/tap'
import { typeText } from '../../../testing/typeText'
import PostCreationFlow from './PostCreationFlow'

const PLACE = '?lat=51.5&lng=-0.1'
const PHOTO = { photoId: 'boat', game: 'MRL' }
const SORRY = 'Sorry, something went wrong. Please try again.'
const trackClientAction = vi.fn(async () => {})

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockReturnValue()
})

function Flow({ search, data }: { search: string; data: object }) {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <PostCreationFlow
      search={search}
      data={{ ...data }}
      isOpen={isOpen}
      close={() => setIsOpen(false)}
      onDidDismiss={() => {}}
    />
  )
}

/** Ada has opened a link. */
function open({ search = PLACE, data = PHOTO as object, backend = startBackend() } = {}) {
  const { unmount } = renderWithBackend(
    <MemoryRouter initialEntries={['/map']}>
      <AnalyticsContext value={{ trackClientAction } as never}>
        <ToastProvider>
          <Flow search={search} data={data} />
          <Address />
        </ToastProvider>
      </AnalyticsContext>
    </MemoryRouter>,
    backend,
  )
  return {
    backend,
    unmount,
    getPosts: () => [...backend.data.mapObjects.placed.values()].filter(({ post }) => post),
  }
}

const findField = () =>
  waitFor(() => {
    const field = document.querySelector('ion-textarea')
    if (!field) throw new Error('There is no form')
    return field
  })
const write = async (text: string) => typeText(text, await findField())
const expectClosed = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
/** Waits until the photo is there. */
const untilReady = () => waitFor(async () => expect((await findButton('Submit')).disabled).toBe(false))

it('creates a single post if the response is lost, with what was changed before the next try', async () => {
  const { backend, getPosts } = open()
  await screen.findByText(/^\w.*, \w/)
  await screen.findByAltText('Photo')
  await write('Ducks!')
  await tap(/^Who can see your post/)
  await tap('Friends')
  await screen.findByRole('button', { name: 'Who can see your post? Friends' })
  await untilReady()
  backend.control.answer('CreatePostMutation', { status: 504, isDone: true })
  await tap('Submit')
  await screen.findByText(SORRY)
  expect(getPosts()).toHaveLength(1)
  expect((await findField()).value).toBe('Ducks!')

  await write('Ducks and geese!')
  await tap('Submit')
  await screen.findByText('Posted for 24 hours')
  await expectClosed()
  const deleted = backend.data.posts.deleted
  const posts = getPosts().filter(({ post }) => !deleted.has(post!.id))
  expect(posts).toMatchObject([
    { place: { lat: 51.5, lng: -0.1 }, post: { body: 'Ducks and geese!', visibility: 'FRIENDS' } },
  ])
  const { id } = posts[0]!
  expect(getAddress()).toContain(`/map?lat=51.5&lng=-0.1&mapObjId=${id}&action=selectMapObject`)
  expect(trackClientAction).toHaveBeenCalledExactlyOnceWith('CreatePost', {
    postId: id,
    photoId: 'boat',
    privacySetting: 'FRIENDS',
    isSystemGenerated: true,
  })
})

it('creates a single post if the link is reopened and the form sent again before the response comes', async () => {
  const { backend, getPosts, unmount } = open()
  await write('Ducks!')
  await untilReady()
  const release = backend.control.hold('CreatePostMutation', { isDone: true })
  await tap('Submit')
  await waitFor(() => expect(getPosts()).toHaveLength(1))
  unmount()
  open({ backend })
  await untilReady()
  await tap('Submit')
  release()
  await screen.findByText('Posted for 24 hours')
  await expectClosed()
  expect(getPosts()).toHaveLength(1)
})

it.each([
  ['names no place', 'Unable to find location. Try again', { search: '?lat=north&lng=1' }],
  ['is of a photo that was lost', /while uploading your photo/, { data: { photoId: 'lost' } }],
  [
    'is of a catch card that was lost',
    /while uploading your photo/,
    { data: { photoId: 'lost', unModeratedPhotoId: 'card' } },
  ],
])('says so when the link %s', async (_, text, link) => {
  open(link)
  await screen.findByText(text)
  await tap('Close')
  await expectClosed()
})

it('says so if the place’s name can’t be requested, and keeps the text for the next try', async () => {
  const backend = startBackend()
  const release = backend.control.hold('PostCreationForm_Geocode_Query', { status: 503 })
  backend.control.answer('PostCreationForm_Geocode_Query', { status: 503 })
  const { unmount } = open({ backend })
  await write('Ducks!')
  release()
  await screen.findByText('Unable to find location. Try again')
  unmount()
  open({ backend })
  expect((await findField()).value).toBe('Ducks!')
})

it('lets people try again, even if the place’s name could not be requested in the meantime', async () => {
  const backend = startBackend()
  const release = backend.control.hold('PostCreationForm_Geocode_Query', { status: 503 })
  const { getPosts } = open({ backend })
  await untilReady()
  backend.control.answer('CreatePostMutation', { status: 503 })
  await tap('Submit')
  await screen.findByText(SORRY)
  release()
  const countFailures = () =>
    vi.mocked(console.error).mock.calls.filter(([text]) => text === 'network error:').length
  await waitFor(() => expect(countFailures()).toBe(2))
  await tap('Submit')
  await screen.findByText('Posted for 24 hours')
  expect(getPosts()).toHaveLength(1)
})

it('offers to share a post that is for everyone, even from a place without a name', async () => {
  const backend = startBackend()
  backend.control.answer('PostCreationForm_Geocode_Query', { body: { data: { reverseGeocode: null } } })
  const data = { photoId: 'bench', unModeratedPhotoId: 'card', showSharePrompt: 'yes' }
  const { getPosts } = open({ backend, data })
  await screen.findByText('Catch Card should include a Morlet')
  await untilReady()
  await tap('Submit')
  await screen.findByRole('dialog', { name: 'Thank you!' })
  expect(getPosts()).toHaveLength(1)
  await tap('No thanks')
  await expectClosed()
})

it('shows the place of a post that the map does not have yet, and does not offer to share it', async () => {
  const { backend } = open({ data: { photoId: 'boat', showSharePrompt: 'yes' } })
  await untilReady()
  const post = {
    id: 'new',
    game: 'MRL',
    body: '',
    createdAt: '',
    photoUrls: [],
    location: null,
    author: null,
  }
  backend.control.answer('CreatePostMutation', { body: { data: { createPost: { post, mapObject: null } } } })
  await tap('Submit')
  await expectClosed()
  expect(getAddress()).toMatch(/lat=51.5&lng=-0.1&action=\w+$/)
})

it('keeps people’s text until the network is back, and asks before discarding it', async () => {
  const backend = startBackend()
  const goOnline = goOffline()
  open({ backend })
  await write('Ducks!')
  expect((await findButton('Submit')).disabled).toBe(true)
  goOnline()
  await untilReady()
  await tap('Cancel')
  await screen.findByText('Discard this post?')
  expect((await findField()).value).toBe('Ducks!')
  await tap('Discard')
  await expectClosed()
})

it('does not let a notification close the form without asking, even if there is only a photo so far', async () => {
  open()
  await untilReady()
  expect(isReloadPrevented()).toBe(true)
  await tap('Cancel')
  await expectClosed()
  expect(isReloadPrevented()).toBe(false)
})

it('is as the person left it after the phone has closed the app, including who can see it', async () => {
  const { backend, unmount } = open()
  await write('Ducks!')
  await tap(/^Who can see your post/)
  await tap('Only me')
  unmount()
  open({ backend })
  expect((await findField()).value).toBe('Ducks!')
  await findButton('Who can see your post? Only me')
  await tap('Cancel')
  await tap('Discard')
  await expectClosed()
})

it('says so if a discarded post could not be removed from the map', async () => {
  const { backend } = open()
  await untilReady()
  backend.control.answer('CreatePostMutation', { isDone: true, status: 504 })
  backend.control.answer('DeletePostMutation', { status: 500 })
  await tap('Submit')
  await screen.findByText(SORRY)
  await tap('Cancel')
  await screen.findByText(/^Your post may still be on the map/)
})

it.each([
  ['its response was lost', 504],
  ['it was still on its way', 200],
])('removes only the post that was discarded when %s', async (_, status) => {
  const backend = startBackend()
  const { getPosts } = open({ backend })
  const readPosts = () =>
    getPosts().flatMap(({ post }) => {
      const { id, body } = post as { id: string; body: string }
      return backend.data.posts.deleted.has(id) ? [] : [body]
    })
  await untilReady()
  await tap('Submit')
  await expectClosed()

  cleanup()
  open({ backend })
  await write('Ducks!')
  await untilReady()
  const release = backend.control.hold('CreatePostMutation', { isDone: true, status })
  await tap('Submit')
  await waitFor(() => expect(backend.control.getReceived('CreatePostMutation')).toHaveLength(2))
  if (status === 504) {
    release()
    await screen.findByText(SORRY)
    expect(readPosts()).toEqual(['', 'Ducks!'])
  }
  await tap('Cancel')
  await tap('Discard')
  await expectClosed()
  release()
  await waitFor(() => expect(backend.data.posts.deleted.size).toBe(1))
  expect(readPosts()).toEqual([''])
  expect(screen.queryByText('Posted for 24 hours')).toBeNull()
})

it.each(['Cancel', 'Submit'])(
  'after a failure, "%s" leaves a post from another device alone',
  async (next) => {
    const { backend } = open()
    await untilReady()
    backend.control.answer('CreatePostMutation', { status: 503 })
    await tap('Submit')
    await screen.findByText(SORRY)
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 5 * TimeMs.MINUTE })
    const content = { photoIds: ['boat'], body: 'Ducks!', authorId: 'ada', game: 'MRL' }
    const place = { lat: 51.5, lng: -0.1 }
    putPostOnMap(backend.data, 'other', place, { ...content, visibility: 'EVERYONE' })
    await tap(next)
    await expectClosed()
    await delay(200)
    vi.useRealTimers()
    expect(backend.data.posts.deleted.size).toBe(0)
  },
)
