import { screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import type { FilterableMapObject } from '../../filters/FilterableMapObject'
import { useMapObjectFiltering } from './MapObjectFilteringContext'
import { MapObjectFilteringProvider } from './MapObjectFilteringProvider'
import { RaidFilterBar } from './RaidFilterBar'

const gym = (rating: number, bossName: string): FilterableMapObject => ({
  mapObjectType: 'MRL_GYM',
  mrlGym: { beacons: [], raid: { rating, bossName, bossImageUrl: bossName && `/${bossName}.png` } },
  mrlPowerspot: null,
  mrlRoute: null,
})
const OWL = gym(5, 'Owl')
const FOX = gym(1, 'Fox')
const EGG = gym(5, '')

function Gyms({ gyms }: { gyms: FilterableMapObject[] }) {
  const { canRenderMapObject } = useMapObjectFiltering()
  const names = gyms.filter(canRenderMapObject).map(({ mrlGym }) => mrlGym?.raid?.bossName || 'Egg')
  return (
    <>
      <RaidFilterBar gyms={gyms} />
      <output>{names.join()}</output>
    </>
  )
}

const Page = ({ gyms }: { gyms: FilterableMapObject[] }) => (
  <MapObjectFilteringProvider disableFiltering={false}>
    <Gyms gyms={gyms} />
  </MapObjectFilteringProvider>
)

function open() {
  const { user, rerender } = renderWithBackend(<Page gyms={[OWL, FOX, EGG]} />)
  return {
    show: (...gyms: FilterableMapObject[]) => rerender(<Page gyms={gyms} />),
    async click(...names: string[]) {
      for (const name of names) await user.click(await screen.findByRole('button', { name }))
    },
    async close() {
      await user.keyboard('{Escape}')
      await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
    },
    getShown: () => screen.getByRole('status').textContent,
    canClear: () => Boolean(screen.queryByRole('button', { name: 'Clear' })),
  }
}

it('a raid type takes effect at once, but tiers only when they are applied', async () => {
  const { click, close, getShown, canClear } = open()
  expect(canClear()).toBe(false)
  await click('Raid type', 'Eggs')
  expect(getShown()).toBe('Egg')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Morlet' }).disabled).toBe(true)
  await click('Clear')
  expect(getShown()).toBe('Owl,Fox,Egg')

  await click('Tier', '5')
  await close()
  expect(getShown()).toBe('Owl,Fox,Egg')
  await click('Tier', '5', '1', 'Apply')
  await click('Tier 1, 5', '1', 'Apply')
  expect(getShown()).toBe('Owl,Egg')
  await click('Tier 5', '5', 'Apply')
  expect(getShown()).toBe('Owl,Fox,Egg')
  expect(canClear()).toBe(false)
})

it('a boss that has left stays chosen until everything is cleared', async () => {
  const { click, show, getShown } = open()
  await click('Morlet', 'Owl', 'Apply')
  expect(getShown()).toBe('Owl')
  show(FOX)
  await click('Morlet', 'Fox', 'Apply')
  show(OWL, FOX, EGG)
  expect(getShown()).toBe('Owl,Fox')
  await click('Clear')
  expect(getShown()).toBe('Owl,Fox,Egg')
})
