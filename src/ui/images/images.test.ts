import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { TimeMs } from '@/core/time/TimeMs'
import { isSupportedImageType, isSupportedImageTypeWithoutGif } from './imageTypes'
import { isImageUrlLoaded, markImageUrlLoaded } from './loadedImages'
import { fetchImageAsDataUrl, getImageDimensions } from './readImage'
import { getSizedImageUrl } from './sizedImageUrl'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

const avatar = `${window.location.origin}/images/ada.png`

it.each([
  [avatar, 24, 2, `${avatar}?size=48`],
  [avatar, 24, 2.625, `${avatar}?size=63`],
  [avatar, 24, 5, `${avatar}?size=96`],
  [avatar, 0, 2, avatar],
  [`${window.location.origin}/static/ada.png`, 24, 2, `${window.location.origin}/static/ada.png`],
  ['https://elsewhere.example/images/ada.png', 24, 2, 'https://elsewhere.example/images/ada.png'],
])('asks for %s at %i px and pixel ratio %d as %s', (url, size, ratio, sized) => {
  vi.stubGlobal('devicePixelRatio', ratio)
  expect(getSizedImageUrl(url, size)).toBe(sized)
})

it('accepts seven picture types, and compresses all of them but GIF', () => {
  const types = ['image/pjpeg', 'image/webp', 'image/gif', 'image/jpg', 'image/svg+xml', 'IMAGE/PNG']
  expect(types.filter(isSupportedImageType)).toEqual(['image/pjpeg', 'image/webp', 'image/gif'])
  expect(types.filter(isSupportedImageTypeWithoutGif)).toEqual(['image/pjpeg', 'image/webp'])
})

it('remembers the last 500 loaded pictures for 20 minutes', () => {
  markImageUrlLoaded('old')
  vi.advanceTimersByTime(20 * TimeMs.MINUTE)
  expect(isImageUrlLoaded('old')).toBe(true)
  vi.advanceTimersByTime(1)
  expect(isImageUrlLoaded('old')).toBe(false)

  markImageUrlLoaded('first')
  markImageUrlLoaded('second')
  markImageUrlLoaded('first')
  for (let n = 0; n < 499; n++) markImageUrlLoaded(`other ${n}`)
  expect([isImageUrlLoaded('first'), isImageUrlLoaded('second')]).toEqual([true, false])
})

it('gives up on a picture’s size after five seconds', async () => {
  const size = getImageDimensions('https://nowhere.example/a.png')
  vi.advanceTimersByTime(5000)
  await expect(size).rejects.toThrow('Timeout to get image dimension reached!: 5000')
})

it('reads a picture as a data URL, and fails when its host refuses', async () => {
  vi.useRealTimers()
  const answer = vi.fn(async () => new Response(new Blob(['GIF'], { type: 'image/gif' })))
  vi.stubGlobal('fetch', answer)
  await expect(fetchImageAsDataUrl('a.gif')).resolves.toBe('data:image/gif;base64,R0lG')
  answer.mockResolvedValue(new Response('', { status: 404 }))
  await expect(fetchImageAsDataUrl('b.gif')).rejects.toThrow('Response not ok')
})
