import { render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { formatDateTime } from '@/core/time/formatDateTime'
import { TimeMs } from '@/core/time/TimeMs'
import { CurrentLocationContext, useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { renderWithBackend } from '../../../../../testing/renderWithBackend'
import { startBackend } from '../../../../../testing/startBackend'
import { MapObjectPreviewCardQR } from '../frame/MapObjectPreviewCardQR'
import { RaidRatingStars } from './RaidRatingStars'

const location = { latitude: 51.4, longitude: 0.1 }
const POSITION = { timestamp: 0, coords: location }
const at = (hours: number) => new Date(Date.now() + hours * TimeMs.HOUR).toISOString()
/** In the local time zone. */
const inMarch = (day: number, hour: number) => new Date(2030, 2, day, hour).toISOString()
const clock = (hours: number) => formatDateTime(at(hours), 'time')

/** The card of an object at the device's position, which is only known with `isLocated`. */
const Card = ({ isLocated }: { isLocated: boolean }) => (
  <CurrentLocationContext
    value={{ ...useCurrentLocation(), getKnownPosition: () => (isLocated ? POSITION : undefined) }}
  >
    <MapObjectPreviewCardQR mapObjectId="it" />
  </CurrentLocationContext>
)

const generic = (state: object) => ({
  generic: { id: 'g', name: 'Old Pump', description: 'Come and see', location, ...state },
})
const PLACE = { enableChat: false, enableSharing: false, enableNavigation: false }
const people = (...memberIds: string[]) => ({ id: 'chat', memberIds })
const gatheringPoint = (start: number, end: number) => ({
  grhGatheringPoint: {
    id: 'p',
    name: 'Old Pump',
    location,
    bellmoot: {
      startTime: at(start),
      endTime: at(end),
      monsters: [{ name: 'Thornox', rating: 7, iconUrl: '/thornox.svg' }],
    },
  },
})
const playground = (morletCount: number) => ({ mrlNimbraSocial: { name: 'Old Pump', location, morletCount } })

interface Expected {
  lines: string[]
  pictures?: number
  hasButtons?: boolean
}

it.each<[string, object, Expected, isLocated?: boolean]>([
  ['a place where nothing can be done', generic(PLACE), { lines: [] }],
  [
    'a place with people and hours',
    generic({
      ...PLACE,
      enableNavigation: true,
      startTime: inMarch(5, 18),
      endTime: inMarch(5, 19),
      chat: people('bruno', 'ivo'),
    }),
    { lines: ['2 chatting', '6:00 PM – 7:00 PM'], hasButtons: true },
  ],
  [
    'a place that is open for days',
    generic({ ...PLACE, startTime: inMarch(5, 18), endTime: inMarch(7, 19) }),
    { lines: ['Mar 5th 6:00 PM – Mar 7th 7:00 PM'] },
  ],
  ['a place without an end', generic({ ...PLACE, startTime: at(1), chat: people() }), { lines: [] }],
  [
    'hunters who will meet',
    gatheringPoint(1, 2),
    { lines: [`Bellmoot starts at ${clock(1)}`], pictures: 1, hasButtons: true },
  ],
  [
    'hunters who meet',
    gatheringPoint(-1, 2),
    { lines: [`Bellmoot ends at ${clock(2)}`], pictures: 1, hasButtons: true },
  ],
  ['hunters who have met', gatheringPoint(-2, -1), { lines: [], hasButtons: true }],
  ['an empty playground', playground(0), { lines: ['Morlet playground', '0 km'], hasButtons: true }, true],
  ['a playground', playground(4), { lines: ['Morlet playground', '4 Morlet here'], hasButtons: true }],
])('shows %s', async (_, kind, expected, isLocated = false) => {
  const backend = startBackend()
  const object = { id: 'it', mapObjectType: 'NEW', isHidden: false, ...kind }
  backend.data.mapObjects.known.set('it', object as never)
  renderWithBackend(<Card isLocated={isLocated} />, backend)
  await screen.findByText('Old Pump')
  const lines = screen.queryAllByText(/chatting|–|Bellmoot|Morlet|km/).map(({ textContent }) => textContent)
  const pictures = screen.queryAllByRole('img', { name: 'Thornox' }).length
  const hasButtons = screen.queryAllByRole('button').length > 0
  expect({ lines, pictures, hasButtons }).toEqual({ pictures: 0, hasButtons: false, ...expected })
})

it.each([
  [3, 3],
  [7, 2],
])('gives a rating of %i %i stars', async (rating, stars) => {
  const { container } = render(<RaidRatingStars name="Thornox" rating={rating} iconUrl={null} />)
  expect(container.querySelectorAll('svg')).toHaveLength(stars)
})
