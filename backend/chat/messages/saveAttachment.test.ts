import { expect, it } from 'vitest'
import { createBackend } from '../../createBackend'

const SEND = `mutation Send($input: SendDirectMessageInput!) {
  sendDirectMessage(input: $input) { chatv2MessageId }
}`

/** The beginnings of files, which contain a picture's size. */
const ascii = (text: string) => [...text].map((letter) => letter.charCodeAt(0))
const JPEG_SIZE = [0xff, 0xc0, 0, 11, 8, 0, 30, 0, 40, 1, 1, 0x11, 0]
const exif = (orientation: number) => [
  ...[0xff, 0xe1, 0, 34, ...ascii('Exif\0\0MM'), 0, 42, 0, 0, 0, 8],
  ...[0, 1, 0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, orientation, 0, 0, 0, 0, 0, 0],
]
const PNG = [
  ...[0x89, ...ascii('PNG\r\n\x1a\n'), 0, 0, 0, 13, ...ascii('IHDR')],
  ...[0, 0, 0, 40, 0, 0, 0, 30, 8, 6, 0, 0, 0, 0, 0, 0, 0],
]

/** Sends pictures as Ada's app does. Returns the refusal or the message's attachments. */
async function send(files: File[]) {
  const backend = createBackend()
  const { sessionToken, csrfToken } = backend.control.openSession('ada')
  const payload = { id: 'photos', version: '1.2', messageType: 'markdown', content: '', metadata: {} }
  const input = { channelId: 'ada-bruno', payload, files: files.map((_, id) => ({ id, file: null })) }
  const form = new FormData()
  form.append('operations', JSON.stringify({ query: SEND, variables: { input } }))
  const map = files.map((_, id) => [`${id}`, [`variables.input.files.${id}.file`]])
  form.append('map', JSON.stringify(Object.fromEntries(map)))
  for (const [id, file] of files.entries()) form.append(`${id}`, file)
  const headers = { Authorization: `Bearer ${sessionToken}`, 'X-Csrf-Token': csrfToken }
  const request = new Request(`${location.origin}/graphql`, { method: 'POST', body: form, headers })
  const { errors } = await (await backend.fetch(request))!.json()
  const message = backend.data.messages.get('ada-bruno').find(({ id }) => id === 'photos')
  return { refusal: errors?.[0].message, attachments: message?.attachments }
}

const picture = (bytes: number[], type = 'image/png') =>
  new File([Uint8Array.from(bytes)], 'photo', { type: type })

it.each([
  ['image/png', PNG, { width: 40, height: 30 }],
  ['image/gif', [...ascii('GIF89a'), 40, 0, 30, 0, 0, 0, 0], { width: 40, height: 30 }],
  [
    'image/webp',
    [...ascii('RIFF'), 22, 0, 0, 0, ...ascii('WEBPVP8X'), 10, 0, 0, 0, 0, 0, 0, 0, 39, 0, 0, 29, 0, 0],
    { width: 40, height: 30 },
  ],
  ['image/jpeg', [0xff, 0xd8, ...exif(1), ...JPEG_SIZE], { width: 40, height: 30 }],
  ['image/jpeg', [0xff, 0xd8, ...exif(6), ...JPEG_SIZE], { width: 30, height: 40 }],
])('a message contains the size of its picture of type %s', async (type, bytes, metadata) => {
  const { attachments } = await send([picture(bytes, type)])
  expect(attachments).toMatchObject([{ type, size: bytes.length, metadata }])
})

it.each([
  ['a file that is not a picture', [picture(ascii('Meet at six'))], 'This file is no picture'],
  ['a type that no app shows', [picture(PNG, 'image/heic')], 'This file is no picture'],
  ['a huge file', [picture(Array(15_000_001))], 'The picture is too large'],
  ['a fourth picture', Array(4).fill(picture(PNG)), 'A message has three pictures at most'],
])('a message with %s is refused', async (_, files, refusal) => {
  expect(await send(files)).toEqual({ refusal, attachments: undefined })
})
