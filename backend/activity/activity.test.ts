// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../createBackend'
import { sendOperation } from '../graphql/sendOperation'

const PICTURES = `{
  realityChannelsInLatLngBounds(input: { bounds: { sw: { lat: 0, lng: 0 }, ne: { lat: 0, lng: 0 } } }) {
    metadata { splashImageUrl }
    welcomeBanner { imgURL }
  }
  activeQuillmarLiveEvents(input: { game: "" }) { modalHeadingImageUrl }
}`

it('has a drawing for each channel, welcome and live event', async () => {
  const backend = createBackend()
  const { data } = await sendOperation(backend, PICTURES, {}, { as: 'ada' })
  const addresses = JSON.stringify(data).match(/http[^"]+/g)!
  expect(new Set(addresses).size).toBe(5 + 1 + 4)
  for (const address of addresses) {
    const response = await backend.fetch(new Request(address))
    expect([address, response!.headers.get('Content-Type')]).toEqual([address, 'image/svg+xml'])
  }
})
