// @vitest-environment node
import { expect, it } from 'vitest'
import { serveSimulated, simulatePage } from './simulated'

const HTML = '<head><title></title></head><body></body>'

const open = (address: string, cookie = '') =>
  simulatePage(new Request(`http://localhost:3000${address}`, { headers: { Cookie: cookie } }), HTML)

it('remembers a setting and takes it out of the address', () => {
  const response = open('/clubs?name=a%2Bb&simulate=MRL:ios&arrange=%7B%7D')
  expect(response.status).toBe(302)
  expect(response.headers.get('Location')).toBe('http://localhost:3000/clubs?name=a%2Bb&arrange=%7B%7D')
  expect(response.headers.get('Set-Cookie')).toContain('simulated=MRL:ios;')
})

it('refuses a setting that it does not know', async () => {
  const response = open('/?simulate=windows')
  expect(response.status).toBe(400)
  expect(await response.text()).toContain('ios, android, MRL')
})

it.each([
  ['', HTML],
  ['simulated=none', HTML],
  [
    'a=b; simulated=ios',
    '<head><script src="/simulated.js" data-setting="ios"></script><title></title></head><body></body>',
  ],
])('puts the script into the page for the cookie "%s"', async (cookie, html) => {
  expect(await open('/', cookie).text()).toBe(html)
})

it('leaves other addresses alone', async () => {
  expect(await serveSimulated(new Request('http://localhost:3000/clubs'))).toBeNull()
})
