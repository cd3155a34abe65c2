import { act, render } from '@testing-library/react'
import { StrictMode } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { ArrangedResponse } from '../../../backend/control/Control'
import { startBackend } from '../../../testing/startBackend'

const FILE = '/config/standalone_settings.json'

beforeEach(() => {
  vi.resetModules()
  vi.useFakeTimers()
})
afterEach(() => vi.useRealTimers())

/** Loads a page, and returns a way to read the settings that its screens get. */
async function openPage(answer?: ArrangedResponse) {
  const backend = startBackend()
  if (answer) backend.control.answer(FILE, answer)
  const { StandaloneSettingsProvider } = await import('./StandaloneSettingsProvider')
  const { StandaloneSettingsContext } = await import('./StandaloneSettingsContext')
  const { container } = render(
    <StrictMode>
      <StandaloneSettingsProvider>
        <StandaloneSettingsContext.Consumer>
          {(settings) => JSON.stringify(settings)}
        </StandaloneSettingsContext.Consumer>
      </StandaloneSettingsProvider>
    </StrictMode>,
  )
  return { backend, read: () => JSON.parse(container.textContent) }
}

const EPOCH = '1970-01-01T00:00:00.000Z'
const unknown = {
  exposedFeatureFlags: {},
  minFrontendVersion: '',
  tosUpdateTime: EPOCH,
  privacyPolicyUpdateTime: EPOCH,
  tosUpdateMessageKey: '',
  privacyPolicyUpdateMessageKey: '',
}
const failed = { ...unknown, minFrontendVersion: '0.0.0' }
/** The settings that an empty file results in. */
const silent = { ...failed, tosUpdateTime: null, privacyPolicyUpdateTime: null }

it('requests the settings once, without revealing anything about the person', async () => {
  const { backend, read } = await openPage()
  expect(read()).toEqual(unknown)
  await act(() => vi.advanceTimersByTimeAsync(100))
  expect(read()).toEqual(backend.data.settings.standalone)
  expect(backend.control.received.map(({ name, headers }) => [name, headers])).toEqual([[FILE, {}]])
})

it.each([
  [
    { minFrontendVersion: '2.1.0', tosUpdateTime: 7 },
    { minFrontendVersion: '2.1.0', tosUpdateTime: '1970-01-01T00:00:00.007Z' },
  ],
  [{ minFrontendVersion: '', exposedFeatureFlags: null, tosUpdateTime: 'soon' }, {}],
  [[1], {}],
  ['no JSON', {}],
  ['null', failed],
])('reads the file %j', async (body, settings) => {
  const { read } = await openPage({ body })
  await act(() => vi.advanceTimersByTimeAsync(100))
  expect(read()).toEqual({ ...silent, ...settings })
})

it.each([
  ['fails', { status: 503 }],
  ['comes too late', { after: 2001 }],
])('carries on without the settings when the answer %s', async (_, answer) => {
  const { read } = await openPage(answer)
  await act(() => vi.advanceTimersByTimeAsync(5000))
  expect(read()).toEqual(failed)
})
