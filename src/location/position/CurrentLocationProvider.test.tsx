import { act, screen } from '@testing-library/react'
import { useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { LocationStore } from '@/core/storage/LocationStore'
import { TimeMs } from '@/core/time/TimeMs'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { type CurrentLocation, useCurrentLocation, useCurrentPosition } from './CurrentLocationContext'
import { CurrentLocationProvider } from './CurrentLocationProvider'
import { LocationHeartbeatMutation } from './LocationHeartbeatMutation'
import { ReturnListener } from './ReturnListener'

const locate = vi.fn<Geolocation['getCurrentPosition']>()
const findAt = (latitude: number, longitude: number, timestamp = 7) =>
  locate.mockImplementation((found) =>
    found({ timestamp, coords: { latitude, longitude, accuracy: 9 } } as GeolocationPosition),
  )

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('navigator', { geolocation: { getCurrentPosition: locate } })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

let location: CurrentLocation
let environment: Environment
const Page = () => {
  location = useCurrentLocation()
  environment = useRelayEnvironment()
  const { latitude, longitude } = useCurrentPosition()?.coords ?? {}
  return <h1>{latitude === undefined ? 'Somewhere' : `${latitude}, ${longitude}`}</h1>
}

/** Returns a function that lists the positions that the backend has received. */
function open(syncLocationToBackend?: boolean) {
  const { backend } = renderWithBackend(
    <CurrentLocationProvider syncLocationToBackend={syncLocationToBackend}>
      <Page />
      <ReturnListener />
    </CurrentLocationProvider>,
  )
  return () =>
    backend.control.received.map(({ variables }) => (variables.input as { location: string }).location)
}

it('a position is stored, and sent to the backend at most every five seconds', async () => {
  const getTold = open()
  findAt(12.5, -7.25)
  const position = { timestamp: 7, coords: { latitude: 12.5, longitude: -7.25 }, accuracy: 9 }
  expect(await location.getCurrentPosition()).toEqual(position)
  expect(LocationStore.getLocation()).toEqual(position)
  await vi.waitFor(() => expect(getTold()).toEqual(['[-7.25, 12.5]']))

  await vi.advanceTimersByTimeAsync(5000)
  for (const latitude of [1, 2, 3]) {
    findAt(latitude, 0)
    await location.getCurrentPosition()
  }
  await vi.advanceTimersByTimeAsync(4900)
  expect(getTold().slice(1)).toEqual(['[0, 1]'])
  await vi.advanceTimersByTimeAsync(200)
  expect(getTold().slice(1)).toEqual(['[0, 1]', '[0, 3]'])
})

it('tells the backend where people are before anything that they do there', async () => {
  const getTold = open()
  findAt(1, 0)
  await location.getCurrentPosition()
  await vi.waitFor(() => expect(getTold()).toHaveLength(1))
  await vi.advanceTimersByTimeAsync(5000)
  findAt(2, 0)
  await location.getCurrentPosition()
  void LocationHeartbeatMutation.commit(environment, { latitude: 3, longitude: 0 })
  await vi.waitFor(() => expect(getTold()).toEqual(['[0, 1]', '[0, 2]', '[0, 3]']))
})

it('sends nothing to the backend where nobody has to be signed in', async () => {
  const getTold = open(false)
  findAt(12.5, -7.25)
  expect((await location.getCurrentPosition())?.coords.latitude).toBe(12.5)
  await vi.advanceTimersByTimeAsync(10_000)
  expect(getTold()).toEqual([])
})

it('asks the device again only if its known position is older than what will do', async () => {
  const getTold = open()
  const ask = (maxAgeMs: number) => location.getCurrentPosition(undefined, { maxAgeMs, syncToBackend: false })
  findAt(1, 2, Date.now())
  await ask(5000)
  findAt(3, 4, Date.now() + 4000)
  await vi.advanceTimersByTimeAsync(4000)
  expect((await ask(5000))?.coords.latitude).toBe(1)
  expect((await ask(4000))?.coords.latitude).toBe(3)
  await vi.advanceTimersByTimeAsync(10_000)
  expect(getTold()).toEqual([])
})

it('forgets a position in time on a phone whose clock is slower than that of the satellites', async () => {
  open(false)
  findAt(1, 2, Date.now() + TimeMs.HOUR)
  await location.getCurrentPosition()
  findAt(3, 4, Date.now() + TimeMs.HOUR)
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  expect((await location.getCurrentPosition(undefined, { maxAgeMs: 5000 }))?.coords.latitude).toBe(3)
})

it('looks where people are when they come back to the app, but only if it knew that before', async () => {
  const getTold = open()
  const isHidden = vi.spyOn(document, 'hidden', 'get')
  const leaveFor = async (milliseconds: number) => {
    for (const hidden of [true, false]) {
      isHidden.mockReturnValue(hidden)
      await act(async () => void document.dispatchEvent(new Event('visibilitychange')))
      if (hidden) await vi.advanceTimersByTimeAsync(milliseconds)
    }
  }
  await vi.dynamicImportSettled()
  findAt(1, 2, Date.now())
  await leaveFor(TimeMs.HOUR)
  screen.getByText('Somewhere')

  findAt(1, 2, Date.now())
  await act(() => location.getCurrentPosition(undefined, { syncToBackend: false }))
  findAt(3, 4, Date.now())
  await leaveFor(TimeMs.SECOND)
  screen.getByText('1, 2')
  await leaveFor(TimeMs.HOUR)
  screen.getByText('3, 4')
  expect(getTold()).toEqual([])
})

it('while somebody watches and sees the app, asks the device at once and every five seconds, and tells the backend nothing', async () => {
  const getTold = open()
  const expectAfter = async (milliseconds: number, text: string) => {
    await act(() => vi.advanceTimersByTimeAsync(milliseconds))
    screen.getByText(text)
  }
  findAt(1, 2)
  const [end, endOther] = [location.watchPosition(), location.watchPosition()]
  await expectAfter(0, '1, 2')
  findAt(2, 3)
  await expectAfter(4900, '1, 2')
  await expectAfter(200, '2, 3')
  locate.mockImplementation((_, fail) => fail?.({ code: 2 } as GeolocationPositionError))
  await expectAfter(5000, '2, 3')

  findAt(3, 4)
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  await expectAfter(20_000, '2, 3')
  hidden.mockRestore()
  end()
  end()
  await expectAfter(5000, '3, 4')
  endOther()
  findAt(5, 6)
  await expectAfter(20_000, '3, 4')
  expect(getTold()).toEqual([])
})

it('when the device does not find its position, nothing is stored or sent', async () => {
  const getTold = open()
  locate.mockImplementation((_, fail) => fail?.({ code: 1 } as GeolocationPositionError))
  const known = LocationStore.getLocation()
  expect(await location.getCurrentPosition()).toBeUndefined()
  expect(LocationStore.getLocation()).toEqual(known)
  expect(getTold()).toEqual([])
})
