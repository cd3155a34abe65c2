import { screen } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { beforeAll, expect, it } from 'vitest'
import type { HappeningSoonSectionTest_Query } from '@/__generated__/HappeningSoonSectionTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { EventDetailsProvider } from '@/meetups/card/lazyCards'
import { createMeetup } from '../../../backend/meetups/Meetup'
import { putOnMap } from '../../../backend/meetups/putOnMap'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { HappeningSoonSection } from './HappeningSoonSection'

beforeAll(() => EventDetailsProvider.preload())

const HERE = { lat: 51.5, lng: -0.1 }

it.each([
  ['a single live event has no card beside meetups', ['moorfest'], ['made-m'], ['<3 Ann & Bo']],
  [
    'of several live events, only those with meetups have a card',
    ['moorfest', 'raid-hour'],
    ['made-m'],
    ['Moorfest', '<3 Ann & Bo'],
  ],
  ['without meetups nearby, a live event leads to those farther away', ['moorfest'], [], ['Moorfest']],
])('%s', async (_, liveEventIds, nearby, cards) => {
  const backend = startBackend()
  const { activity, meetups, mapObjects } = backend.data
  activity.liveEvents = activity.liveEvents.filter(({ id }) => liveEventIds.includes(id))
  mapObjects.crowd = 0
  const meetup = createMeetup({ id: 'm', name: '<3 Ann & Bo', place: HERE, liveEventId: 'moorfest' })
  meetups.known.set('m', meetup)
  putOnMap(backend.data, meetup)
  mapObjects.placed.get('m')!.mapObjectType = 'CA_EVENT'
  renderWithBackend(
    <MemoryRouter>
      <QueryView<HappeningSoonSectionTest_Query>
        query={graphql`
          query HappeningSoonSectionTest_Query($nearby: [ID!]!, $near: UpcomingCommunityEventsInput!) {
            me {
              ...HappeningSoonSection_me
            }
            mapObjectsById(ids: $nearby) {
              ...HappeningSoonSection_mapObjects
            }
            activeQuillmarLiveEvents(input: { game: "MRL" }) {
              ...HappeningSoonSection_activeQuillmarLiveEvents
            }
            upcomingCommunityEvents(input: $near) {
              ...HappeningSoonSection_upcomingCommunityEvents
            }
          }
        `}
        variables={{ nearby, near: { location: HERE } }}
      >
        {({ me, mapObjectsById, ...community }) => (
          <HappeningSoonSection me={me!} mapObjects={mapObjectsById} {...community} />
        )}
      </QueryView>
    </MemoryRouter>,
    backend,
  )
  const row = await screen.findByRole('list', { name: 'Happening Soon' })
  const names = [...row.querySelectorAll('li > button, [data-test-name] button')]
  expect(names.map((card) => card.querySelector('span')!.textContent)).toEqual(
    cards.map((name) => expect.stringContaining(name)),
  )
})
