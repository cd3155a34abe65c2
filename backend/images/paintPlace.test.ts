// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../createBackend'
import { CLUB_ENDS, nameLandmark } from '../map/objects/kinds/words'
import { photoOf } from './images'
import { findThing } from './paintPlace'

const { data, fetch } = createBackend()

const load = async (path: string) => {
  const response = await fetch(new Request(`http://localhost/images/${path}`))
  return Buffer.from(await response!.arrayBuffer())
}

const LANDMARKS = Array.from({ length: 18 }, (_, n) => nameLandmark(() => (n + 0.5) / 18))
// Wanda is in so many groups that most of them show landscapes.
const CLUBS = data.clubs.filter(
  ({ memberIds, photoId }) => photoId === undefined && !memberIds.includes('wanda'),
)
const MEETUPS = [...data.meetups.known.values()].filter(({ photoId }) => photoId)

it.each([
  ['landmarks, groups and meetups', [...LANDMARKS, ...CLUBS.map(({ name }) => name)], MEETUPS],
  ['kinds of groups', CLUB_ENDS.map((end) => `Eldergate ${end}`), []],
])('no two %s show the same thing', (_, names, meetups) => {
  const photos = [...names.map((name) => photoOf(name, '')), ...meetups.map(({ photoId }) => photoId!)]
  const things = photos.map((photo) => findThing(photo.split('/').at(-1)!))
  expect(photos.filter((_, index) => !things[index])).toEqual([])
  expect(new Set(things).size).toBe(photos.length)
})

it('gives two places with the same name different colours, which are the same at every size', async () => {
  const [one, other] = ['gym-1', 'gym-2'].map((id) => photoOf('The Old/Second-Best Fountain?', id))
  const picture = await load(`${one}?size=48`)
  expect(picture.readUInt32BE(16)).toBe(48)
  expect(await load(`${one}=s48`)).toEqual(picture)
  expect(await load(`${other}?size=48`)).not.toEqual(picture)
})
