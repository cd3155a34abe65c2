import { expect, it } from 'vitest'
import { getPostShareMetadata } from './getPostShareMetadata'

const post = {
  body: 'Ducks!',
  photoUrls: ['https://pictures.example/ducks'],
  author: { displayName: 'Ada', username: 'ada' },
  location: { latitude: 51.5, longitude: -0.25 },
  game: 'MRL',
}

const ON_MAP = 'r=map&lat=51.5&lng=-0.25&m=ducks&g=MRL'

it.each([
  ['a post', {}, 'Ducks!', ON_MAP, 'Ada'],
  ['one without words', { body: null }, '', ON_MAP, 'Ada'],
  [
    'one of somebody without a name',
    { author: { ...post.author, displayName: '' } },
    'Ducks!',
    ON_MAP,
    'ada',
  ],
  ['one without a place', { location: { latitude: 0, longitude: 9 } }, 'Ducks!', null, 'Ada'],
])('gives %s a title and a link', (_, change, title, place, description) => {
  const metadata = getPostShareMetadata({ ...post, ...change }, 'ducks')
  const link = new URL(metadata.url).searchParams
  const words = link.get('deep_link_sub1')
  expect(metadata.title).toBe(title)
  expect([words && atob(words), link.get('af_og_description')]).toEqual([place, description])
  expect(link.get('af_og_image')).toBe(post.photoUrls[0])
})
