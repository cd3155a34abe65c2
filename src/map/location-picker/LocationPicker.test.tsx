import { act, screen } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { delay } from '@/core/time/timeout'
import { nameOfPlace } from '../../../backend/map/town/nameOfPlace'
import type { VendorMap } from '../../../backend/map/vendor/VendorMap'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../testing/simulateMapScript'
import LocationPicker from './LocationPicker'
import type { PickedLocation } from './PickedLocation'

const QUERY = 'fetchLocationName_Geocode_Query'
const HOME: PickedLocation = {
  name: 'Home',
  formattedAddress: 'Long Lane 1',
  placeId: 'home',
  latitude: 52,
  longitude: 4,
}
const onSave = vi.fn<(location: PickedLocation) => void>()

let maps: VendorMap[]
beforeEach(() => {
  maps = simulateMapScript()
  onSave.mockClear()
})

async function open(initialLocation?: PickedLocation, game?: string) {
  const page = renderWithBackend(
    <LocationPicker
      title="Where?"
      initialLocation={initialLocation}
      game={game}
      hardwareBackPriority={1}
      onClickBack={() => {}}
      onClickSaveLocation={onSave}
    />,
  )
  await screen.findByRole('button', { name: 'Show my location' })
  const tap = (clientX: number, clientY: number) =>
    act(() =>
      maps[0]!.view
        .getCanvasContainer()
        .dispatchEvent(new MouseEvent('click', { clientX, clientY, bubbles: true })),
    )
  const save = async () => {
    await page.user.click(screen.getByRole('button', { name: 'Save' }))
    return onSave.mock.lastCall?.[0]
  }
  return { ...page, tap, save }
}

it('saves the initial place with all its details, or the tapped one with its name', async () => {
  const { tap, save } = await open(HOME)
  screen.getByText('52.000000, 4.000000')
  expect(await save()).toEqual(HOME)

  tap(200, 300)
  expect(screen.queryByText('Home')).toBeNull()
  const name = new RegExp(nameOfPlace({ lat: 52, lng: 4 }).cityShort)
  await screen.findByText(name)
  expect(await save()).toEqual({
    name: expect.stringMatching(name),
    formattedAddress: '',
    latitude: expect.closeTo(52, 4),
    longitude: expect.closeTo(4, 4),
  })
})

it('never gives a place the name of the one that was tapped before', async () => {
  const { backend, tap, save } = await open()
  expect(await save()).toBeUndefined()
  const release = backend.control.hold(QUERY)
  tap(0, 0)
  await expect.poll(() => backend.control.getReceived(QUERY)).toHaveLength(1)
  backend.control.answer(QUERY, { never: true })
  tap(399, 599)
  await expect.poll(() => backend.control.getReceived(QUERY)).toHaveLength(2)
  release()
  await delay(50)
  expect((await save())?.name).toMatch(/^-?\d+\.\d{6}, -?\d+\.\d{6}$/)
  const { lat, lng } = backend.control.getReceived(QUERY)[1]!.variables!.location as {
    lat: number
    lng: number
  }
  expect(await save()).toMatchObject({ latitude: lat, longitude: lng })
})

it('finds a place by its name, which people can change', async () => {
  const { backend, user, tap, save } = await open()
  const search = async (text: string) => {
    await user.click(screen.getByRole('button', { name: 'Search for a location' }))
    const field = await screen.findByPlaceholderText('Find a spot')
    await user.clear(field)
    await user.type(field, text)
  }
  const rename = async (name: string) => {
    await user.click(screen.getByRole('button', { name: 'More options' }))
    await user.click(await screen.findByText('Rename location'))
    const field = await screen.findByRole('textbox', { name: 'Choose a custom location name' })
    await user.clear(field)
    await user.type(field, `${name}{Enter}`)
  }
  await search('Harbour')
  const [other, place] = await screen.findAllByText(/^Harbour/, undefined, { timeout: 4000 })
  const name = place!.textContent
  const release = backend.control.hold('getPlaceById_Query')
  await user.click(other!)
  await user.click(place!)
  await expect.poll(() => backend.control.getReceived('getPlaceById_Query')).toHaveLength(2)
  release()
  await screen.findByText(/^\d+\.\d{6}, -?\d+\.\d{6}$/)
  const found = await save()
  expect(found).toMatchObject({ name, placeId: expect.any(String), latitude: expect.closeTo(51.48, 0) })

  await rename('The old crane')
  expect(await save()).toEqual({ ...found, name: 'The old crane' })
  tap(200, 300)
  await screen.findByText('The old crane')
  expect(await save()).toMatchObject({ name: 'The old crane', formattedAddress: '' })

  backend.control.answer('getPlacesByName_Query', { status: 503 })
  vi.spyOn(console, 'error').mockImplementation(() => {})
  await search('Quarry')
  await screen.findByText(/^Sorry/, undefined, { timeout: 4000 })
  await search('Nowhere at all')
  await screen.findByText(/^No locations found for “Nowhere at all”/, undefined, { timeout: 4000 })
})

it('shows Morletta’s places, but not those of other games', async () => {
  for (const [game, count] of [
    ['GRIMH', 0],
    ['MRL', 1],
  ] as const) {
    const { backend, unmount } = await open(HOME, game)
    await delay(100)
    expect(screen.queryAllByText('Power spots')).toHaveLength(count)
    expect(backend.control.getReceived('LocationSelectorMapContents_Query').length).toBe(count)
    unmount()
  }
})
