import { expect, it } from 'vitest'
import { readPostRequest } from './readPostRequest'
import { toCreatePostInput } from './toCreatePostInput'

const DRAFT = { body: 'Ducks!', visibility: 'FRIENDS' } as const
const PLAIN = { photoId: 'ducks', postType: 'DEFAULT' }
const CATCH_CARD = { photoId: 'card', arBackgroundPhotoId: 'ducks', postType: 'AR_CATCH_CARD' }

it.each([
  ['a photo', { photoId: 'ducks' }, { ...PLAIN, source: 'QUILLMAR' }],
  ['a photo of a game', { photoId: 'ducks', game: 'GRIMH' }, { ...PLAIN, source: 'GRIMH' }],
  ['one of an unknown game', { photoId: 'ducks', game: 'toString' }, { ...PLAIN, source: 'QUILLMAR' }],
  [
    'a catch card',
    { photoId: 'ducks', unModeratedPhotoId: 'card', game: 'MRL' },
    { ...CATCH_CARD, source: 'MRL' },
  ],
])('sends %s with everything that belongs to it', (_, data, expected) => {
  const request = readPostRequest('?lat=51.5&lng=-0.1', data)!
  expect(toCreatePostInput(request, DRAFT)).toEqual({
    ...DRAFT,
    ...expected,
    game: '',
    location: { lat: 51.5, lng: -0.1 },
    isLocationObfuscated: false,
  })
})
