import { beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'
import { startBackend } from '../../../testing/startBackend'

const QUERY = 'fetchLocationName_Geocode_Query'
const PLACE = { lat: 52.38, lng: 4.64 }

beforeEach(() => {
  vi.resetModules()
  return () => window.simulatedPhone?.remove()
})

/** Starts with an empty cache, and in the phone app if there is a phone. */
async function start() {
  const { control } = startBackend()
  const { createGraphQLEnvironment } = await import('@/core/graphql/createGraphQLEnvironment')
  const { fetchLocationDisplayName } = await import('./fetchLocationDisplayName')
  const { fetchLocationLabel } = await import('./fetchLocationLabel')
  const environment = createGraphQLEnvironment('graphql')
  return {
    control,
    fetchName: () => fetchLocationDisplayName(environment, PLACE),
    fetchLabel: () => fetchLocationLabel(environment, PLACE),
  }
}

it('asks the backend once for the name of a place, and again after five minutes', async () => {
  vi.useFakeTimers({ toFake: ['performance'] })
  const { control, fetchName } = await start()
  const name = await fetchName()
  expect(name).toMatch(/^\w.*, \w/)
  expect(await fetchName()).toBe(name)
  expect(control.received).toMatchObject([{ name: QUERY, variables: { location: PLACE } }])
  vi.advanceTimersByTime(5 * 60_000 + 1)
  expect(await fetchName()).toBe(name)
  expect(control.received).toHaveLength(2)
  vi.useRealTimers()
})

it('gives no name when the backend has none or does not answer, and asks again the next time', async () => {
  const { control, fetchName, fetchLabel } = await start()
  for (const answer of [{ status: 503 }, { body: { data: { reverseGeocode: null } } }]) {
    control.answer(QUERY, { ...answer, times: 2 })
    expect([await fetchName(), await fetchLabel()]).toEqual(['', ''])
  }
  expect(await fetchName()).not.toBe('')
  expect(await fetchLabel()).not.toBe('')
})

it('uses the phone’s own name for a place, or the backend’s if the phone has none', async () => {
  const phone = installSimulatedPhone(window, 'ios')
  const { control, fetchName } = await start()
  phone.answer('NativeGeocoder.reverseGeocode', { data: { addresses: [] } })
  expect(await fetchName()).not.toBe('')
  expect(control.received).toHaveLength(1)

  vi.resetModules()
  const { control: unasked, fetchName: fetchAgain } = await start()
  phone.answer('NativeGeocoder.reverseGeocode', { data: { addresses: [{ locality: 'Haarlem' }] } })
  expect(await fetchAgain()).toBe('Haarlem')
  expect(unasked.received).toEqual([])
  expect(phone.calls.at(-1)).toEqual({
    method: 'NativeGeocoder.reverseGeocode',
    options: { latitude: 52.38, longitude: 4.64, useLocale: true },
  })
})
