import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { beforeAll, expect, it } from 'vitest'
import { NO_MAP_FILTER_CHOICES } from '@/map/filters/MapFilterChoices'
import { MapFilterContext } from '@/map/filters/MapFilterContext'
import { EventCard, EventDetailsProvider } from '@/meetups/card/lazyCards'
import { renderWithBackend } from '../../../../../testing/renderWithBackend'
import { MapObjectPreviewCardQR } from '../frame/MapObjectPreviewCardQR'

beforeAll(() => Promise.all([EventDetailsProvider.loadAhead(), EventCard.loadAhead()]))

it.each([
  [['EVENTS'], 'MapMeetupFiltered'],
  [['EVENTS', 'PARKS'], 'MapAll'],
  [[], 'MapAll'],
])(
  'a meetup on a map of %j is joined from "%s", and no longer new once its card has gone',
  async (types, entryPoint) => {
    const filters = {
      selectedMapFilters: types.map((mapFilterType) => ({ mapFilterType }) as never),
      setSelectedMapFilterTypes: () => {},
      mapFilterChoices: NO_MAP_FILTER_CHOICES,
      setMapFilterChoices: () => {},
    }
    const { backend, user, unmount } = renderWithBackend(
      <MemoryRouter>
        <MapFilterContext value={filters}>
          <MapObjectPreviewCardQR mapObjectId="event-12799-8516-0" />
        </MapFilterContext>
      </MemoryRouter>,
    )
    const getInput = (name: string) => backend.control.getReceived(name)[0]?.variables.input
    await user.click(await screen.findByRole('button', { name: 'Join meetup' }))
    await waitFor(() => expect(getInput('JoinEventMutation')).toMatchObject({ entryPoint }))
    expect(getInput('MarkMeetupsSeenMutation')).toBeUndefined()
    unmount()
    await waitFor(() =>
      expect(getInput('MarkMeetupsSeenMutation')).toEqual({ meetupIds: ['event-12799-8516-0-meetup'] }),
    )
  },
)
