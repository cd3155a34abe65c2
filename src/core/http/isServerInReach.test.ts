import { existsSync } from 'node:fs'
import { expect, it, vi } from 'vitest'
import { pingServer } from './isServerInReach'

it('asks for a file that the phone app has, too', async () => {
  const fetch = vi.fn(async (_address: string) => new Response())
  vi.stubGlobal('fetch', fetch)
  expect(await pingServer()).toBe(true)
  expect(existsSync(`public${fetch.mock.calls[0]![0]}`)).toBe(true)
})

it('does not take the sign-in page of a Wi-Fi for the app’s server', async () => {
  const page = new Response('<title>Free Wi-Fi</title>', { headers: { 'Content-Type': 'text/html' } })
  vi.stubGlobal('fetch', async () => page)
  expect(await pingServer()).toBe(false)
})
