// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../createBackend'

const { fetch } = createBackend()
const open = async (path: string, Cookie = '') =>
  (await fetch(new Request(`http://localhost${path}`, { headers: { Cookie } })))!

it.each([
  ['/e/harbour-walk', '/public/meetup/made-harbour-walk'],
  ['/e/ca-event-12963-8808-0-meetup', '/public/meetup/ca-event-12963-8808-0'],
  ['/e/story-evening', '/public/meetup-without-location/story-evening'],
  ['/picnic', '/public/meetup/made-sunday-picnic'],
  ['/e/night-owls-council', '/public/404'],
  ['/e/nothing', '/public/404'],
  ['/e/', '/public/404'],
])('%s leads a browser to %s', async (link, page) =>
  expect((await open(link)).headers.get('Location')).toBe(`http://localhost${page}`),
)

it('leads a simulated phone into the app', async () => {
  const page = (await open('/e/harbour-walk', 'simulated=ios')).headers.get('Location')
  expect(page).toMatch(/^http:\/\/localhost\/map\?lat=.*mapObjId=made-harbour-walk/)
})

it('says where in the app a link leads, whatever it contains', async () => {
  const words = encodeURIComponent(btoa('r=feed&c=riverside-raiders&<b>=<script>'))
  const page = await (await open(`/link/test?af_dp=quillmar://&deep_link_sub1=${words}`)).text()
  expect(page).toContain('<dt>club id</dt><dd>riverside-raiders</dd>')
  expect(page).toContain('<dd>&lt;script&gt;</dd>')
  expect(page).not.toMatch(/<script|<b>/)
})
