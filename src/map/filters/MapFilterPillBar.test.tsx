import { screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { expect, it } from 'vitest'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { useMapFilters } from './MapFilterContext'
import { MapFilterPillBar } from './MapFilterPillBar'
import { MapFilterProvider } from './MapFilterProvider'
import { useSetMapFiltersTracking } from './useSetMapFiltersTracking'

/** Stands in for everything else on the map page that uses the filters. */
function MapPage({ mapFilterTypes }: { mapFilterTypes: string[] }) {
  const { mapFilterChoices, setMapFilterChoices } = useMapFilters()
  useSetMapFiltersTracking()
  const chooseEggs = () => setMapFilterChoices('RAIDS', { ...mapFilterChoices.RAIDS, raidTypes: ['EGG'] })
  return (
    <>
      <MapFilterPillBar mapFilterTypes={mapFilterTypes} />
      <button type="button" onClick={chooseEggs}>
        Eggs only
      </button>
    </>
  )
}

function Channels({ mapFilterTypes }: { mapFilterTypes: string[] }) {
  const [channel, setChannel] = useState('creatures')
  return (
    <MapFilterProvider realityChannelId={channel}>
      <MapPage mapFilterTypes={mapFilterTypes} />
      {['creatures', 'monsters'].map((name) => (
        <button type="button" key={name} onClick={() => setChannel(name)}>
          {name}
        </button>
      ))}
    </MapFilterProvider>
  )
}

function open(...mapFilterTypes: string[]) {
  const { user, backend } = renderWithBackend(<Channels mapFilterTypes={mapFilterTypes} />)
  return {
    backend,
    click: (name: string) => user.click(screen.getByRole('button', { name })),
    getSelected: () => screen.getAllByRole('button', { pressed: true }).map((pill) => pill.textContent),
  }
}

it('selects one filter at a time, and each channel remembers its own', async () => {
  const { click, getSelected } = open('RAIDS', 'WAYSTONES')
  const pills = screen.getByRole('group', { name: 'Filters' })
  expect([...pills.children].map((pill) => pill.textContent)).toEqual(['All', 'Raids', 'Waystones'])
  expect(getSelected()).toEqual(['All'])

  await click('Raids')
  await click('Waystones')
  await click('Waystones')
  expect(getSelected()).toEqual(['Waystones'])

  await click('monsters')
  expect(getSelected()).toEqual(['All'])
  await click('Raids')
  await click('creatures')
  expect(getSelected()).toEqual(['Waystones'])
  await click('All')
  expect(getSelected()).toEqual(['All'])
  await click('monsters')
  expect(getSelected()).toEqual(['Raids'])
})

it('shows a filter that it has no words for, but can’t apply it', async () => {
  const { click, getSelected } = open('LIVE_EVENTS', 'DRAGONS')
  await click('Live events')
  expect(getSelected()).toEqual(['Live events'])
  await click('DRAGONS')
  expect(getSelected()).toEqual(['All'])
})

it('reports each new choice to analytics once', async () => {
  const { backend, click } = open('RAIDS', 'PARKS')
  // The raid filter is not selected yet, so this choice must not be reported.
  await click('Eggs only')
  await click('Raids')
  await click('Raids 1')
  await click('Eggs only')
  await click('Parks')
  await click('All')

  const raidFilterSettings = { types: ['EGG'], tiers: [], morlet: [] }
  await waitFor(() =>
    expect(backend.data.analytics.map(({ actionType, payload }) => [actionType, payload])).toEqual([
      ['SetMapFilters', { selectedMapFilters: ['RAIDS'], raidFilterSettings }],
      ['SetMapFilters', { selectedMapFilters: ['PARKS'] }],
      ['SetMapFilters', { selectedMapFilters: [] }],
    ]),
  )
})
