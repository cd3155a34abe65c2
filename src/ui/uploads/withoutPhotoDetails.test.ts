import { expect, it } from 'vitest'
import { withoutPhotoDetails } from './withoutPhotoDetails'

const cut = async (content: string) => {
  const photo = await withoutPhotoDetails(new File([Buffer.from(content, 'latin1')], 'photo'))
  return Buffer.from(await photo.arrayBuffer()).toString('latin1')
}

const segment = (kind: string, content: string) =>
  `\xff${kind}\0${String.fromCharCode(content.length + 2)}${content}`
const turned = (sixth: string) =>
  segment('\xe1', `Exif\0\0MM\0*\0\0\0\x08\0\x01\x01\x12\0\x03\0\0\0\x01\0${sixth}\0\0\0\0\0\0`)

const BY_ONE_MAKER =
  'MM\0*\0\0\0\x08\0\x02\x01\x0f\0\x02\0\0\0\x04HOME\x01\x12\0\x03\0\0\0\x01\0\x06\0\0\0\0\0\0'
const BY_ANOTHER =
  'II*\0\x08\0\0\0\x02\0\x0f\x01\x02\0\x04\0\0\0HOME\x12\x01\x03\0\x01\0\0\0\x08\0\0\0\0\0\0\0'
const XMP = segment('\xe1', 'http://ns.adobe.com/xap/1.0/\0HOME')
const COLOURS = segment('\xe2', 'ICC_PROFILE\0')
const OTHER_PICTURES = segment('\xe2', 'MPF\0HOME')
const SCAN = `${segment('\xda', '\x01')}a\xff\0b\xff\xd7c`
const SECOND_SCAN = `${segment('\xc4', '\xff\xd9')}${SCAN}`

const png = (...chunks: string[]) => `\x89PNG\r\n\x1a\n${chunks.join('')}`
const chunk = (kind: string, content = '') =>
  `\0\0\0${String.fromCharCode(content.length)}${kind}${content}\xcc\xcc\xcc\xcc`
const IMAGE = chunk('IDAT', 'image')

const WEBP_START = 'RIFF\x1e\0\0\0WEBPVP8 \x03\0\0\0abc\0'

it.each([
  [
    'a JPEG',
    `\xff\xd8${segment('\xe1', `Exif\0\0${BY_ONE_MAKER}`)}${XMP}${COLOURS}${OTHER_PICTURES}${SCAN}${SECOND_SCAN}\xff\xd9HOME`,
    `\xff\xd8${turned('\x06')}${COLOURS}${SCAN}${SECOND_SCAN}\xff\xd9`,
  ],
  [
    'a JPEG by another maker, whose end is missing',
    `\xff\xd8${segment('\xe1', `Exif\0\0${BY_ANOTHER}`)}${segment('\xfe', 'HOME')}${SCAN}`,
    `\xff\xd8${turned('\x08')}${SCAN}`,
  ],
  [
    'a PNG',
    `${png(chunk('iTXt', 'HOME'), IMAGE, chunk('eXIf', 'MM\0*\0\0\0\x08\0\0HOME'), chunk('IEND'))}HOME`,
    png(IMAGE, chunk('IEND')),
  ],
  ['a WebP', `${WEBP_START}XMP \x05\0\0\0HOME!\0HOME`, `${WEBP_START}XMP \x05\0\0\0\0\0\0\0\0\0`],
  ['a GIF', 'GIF89a', 'GIF89a'],
])('%s looks the same, but does not say where it was taken', async (_, photo, expected) => {
  expect(await cut(photo)).toBe(expected)
})

it.each([
  ['a rotated PNG', png(chunk('eXIf', BY_ONE_MAKER), IMAGE, chunk('IEND'))],
  ['a JPEG with a damaged part', `\xff\xd8${COLOURS}?${SCAN}\xff\xd9`],
  ['a JPEG whose details are damaged', `\xff\xd8${segment('\xe1', 'Exif\0\0MM')}${SCAN}\xff\xd9`],
  ['another format', '\0\0\0\x18ftypheic'],
])('%s has to be redrawn', async (_, photo) => {
  await expect(cut(photo)).rejects.toThrow()
})
