import { expect, it, vi } from 'vitest'
import { startBackend } from '../../../testing/startBackend'
import { loadSignedInApp } from './loadSignedInApp'

it.each([
  ['for the stored session', '/clubs', 1],
  ['for nobody if the address brings another session', '/clubs?token=of-bruno', 0],
])('asks early %s', async (_, address, count) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  window.history.replaceState(null, '', address)
  await loadSignedInApp()
  for (const name of ['checkSession_Query', 'App_hydrate_Query'])
    expect(backend.control.getReceived(name)).toHaveLength(count)
})
