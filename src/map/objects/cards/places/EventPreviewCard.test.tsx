import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { beforeAll, expect, it } from 'vitest'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { TimeMs } from '@/core/time/TimeMs'
import { EventCard, EventDetailsProvider } from '@/meetups/card/lazyCards'
import type { Backend } from '../../../../../backend/createBackend'
import { findObjectsWithin } from '../../../../../backend/map/objects/findObjects'
import type { PlannedMeetup } from '../../../../../backend/map/objects/kinds/planMeetup'
import { publishChange } from '../../../../../backend/meetups/attendance'
import { putOnMap } from '../../../../../backend/meetups/putOnMap'
import { renderWithBackend } from '../../../../../testing/renderWithBackend'
import { startBackend } from '../../../../../testing/startBackend'
import { untilSubscribed } from '../../../../../testing/untilSubscribed'
import { NO_MAP_FILTER_CHOICES } from '../../../filters/MapFilterChoices'
import { MapFilterContext } from '../../../filters/MapFilterContext'
import { MapObjectPreviewCardQR } from '../frame/MapObjectPreviewCardQR'

beforeAll(() => Promise.all([EventDetailsProvider.preload(), EventCard.preload()]))

const TOWN = { sw: { lat: 51.45, lng: -0.05 }, ne: { lat: 51.5, lng: 0.05 } }

/** A meetup that starts in more than an hour. Closer to its start, its card offers to check in instead of to join. */
function findMeetup({ data }: Backend) {
  const objects = findObjectsWithin(data.mapObjects, TOWN, ['EVENT'], false)
  const meetups = objects.map(({ id, event }) => ({ ...(event as PlannedMeetup), id }))
  return meetups.find(({ getTimes }) => Date.parse(getTimes().start) > Date.now() + TimeMs.HOUR)!
}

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
    const backend = startBackend()
    const { id } = findMeetup(backend)
    const { user, unmount } = renderWithBackend(
      <MemoryRouter>
        <MapFilterContext value={filters}>
          <MapObjectPreviewCardQR mapObjectId={id} />
        </MapFilterContext>
      </MemoryRouter>,
      backend,
    )
    const getInput = (name: string) => backend.control.getReceived(name)[0]?.variables.input
    await user.click(await screen.findByRole('button', { name: 'Join meetup' }))
    await waitFor(() => expect(getInput('JoinEventMutation')).toMatchObject({ entryPoint }))
    expect(getInput('MarkMeetupsSeenMutation')).toBeUndefined()
    unmount()
    await waitFor(() => expect(getInput('MarkMeetupsSeenMutation')).toEqual({ meetupIds: [`${id}-meetup`] }))
  },
)

it('people on their way with the map open see where the meetup has been moved', async () => {
  const backend = startBackend()
  const picnic = backend.data.meetups.known.get('sunday-picnic')!
  putOnMap(backend.data, picnic)
  renderWithBackend(
    <MemoryRouter>
      <ConnectedToGateway>
        <MapObjectPreviewCardQR mapObjectId="made-sunday-picnic" />
      </ConnectedToGateway>
    </MemoryRouter>,
    backend,
  )
  await screen.findByText('The big meadow')
  await untilSubscribed(backend, 'meetup-sunday-picnic')
  picnic.address = 'The boathouse'
  publishChange(backend.data, picnic)
  await screen.findByText('The boathouse')
})
