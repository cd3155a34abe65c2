// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../../createBackend'
import { tryMutation } from '../../graphql/sendMutation'
import { paint } from '../../images/paint'

it('sends a game’s photo once, without the details beside the picture, and only where its sender may write', async () => {
  const backend = createBackend()
  const body = new FormData()
  body.append('photo', new File([paint(8, []), 'HOME'], 'lake.png', { type: 'image/png' }))
  const response = await backend.fetch(new Request('http://localhost/game-photos', { method: 'POST', body }))
  const { photoId } = await response!.json()
  const share = (as: string, channelId: string, id = photoId) => {
    const attachments = [{ id, filename: '', type: 'text/html', size: 0, url: 'https://example.com/' }]
    return tryMutation(backend, as, 'sharePhoto', { channelId, attachments }, 'channelId')
  }
  const before = backend.data.messages.get('ada-bruno').length
  const answers = await Promise.all([share('ada', 'ada-bruno'), share('ada', 'bruno')])
  expect(answers).toEqual([{ channelId: 'ada-bruno' }, { channelId: 'ada-bruno' }])
  const [sent, ...others] = backend.data.messages.get('ada-bruno').slice(before)
  expect(others).toEqual([])
  expect(sent!.attachments).toMatchObject([
    { type: 'image/png', url: expect.stringMatching(/^http:\/\/localhost\/images\//) },
  ])
  const [picture] = backend.data.images.values()
  expect(Buffer.from(picture!.bytes).toString('latin1')).toMatch(/^.PNG.*IEND.{4}$/s)

  expect(await share('bruno', 'lake-crew')).toBe('refused')
  expect(await share('ada', 'ada-bruno', 'no-such-photo')).toBe('refused')
})
