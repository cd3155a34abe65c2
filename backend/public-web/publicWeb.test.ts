// @vitest-environment node
import { describe, expect, it } from 'vitest'
import { createBackend } from '../createBackend'
import { sendOperation } from '../graphql/sendOperation'

const ask = (query: string, backend = createBackend()) =>
  sendOperation(backend, query, {}, { as: 'ada', path: '/public/graphql' })

describe('people without an account', () => {
  it('learn when and where a public meetup is', async () => {
    const facts = 'id name clubName eventTime eventEndTime address badgeGrants'
    const { data } = await ask(
      `{ publicEventsById(ids: ["harbour-walk", "unknown"]) { ${facts} }
         publicMapObjectsById(ids: ["made-harbour-walk", "unknown"]) { id event { ${facts} } } }`,
    )
    const [event] = data.publicEventsById
    expect(event).toMatchObject({ id: 'harbour-walk', name: 'Harbour walk', clubName: 'Harbour Hunters' })
    expect(data.publicEventsById).toEqual([event])
    expect(data.publicMapObjectsById).toEqual([{ id: 'made-harbour-walk', event }])
  })

  it('learn nothing of what is private, nor where players are', async () => {
    const backend = createBackend()
    const { known } = backend.data.meetups
    Object.assign(known.get('harbour-walk')!, { clubId: 'night-owls' })
    Object.assign(known.get('raid-evening')!, { isPrivate: true })
    const gyms = Array.from({ length: 4 }, (_, index) => `"mrl-gym-12790-8513-${index}"`)
    const { data } = await ask(
      `{ publicEventsById(ids: ["harbour-walk", "night-owls-council"]) { id clubId clubName clubAvatarUrl }
         publicMapObjectsById(ids: ["made-raid-evening", ${gyms}]) { id } }`,
      backend,
    )
    expect(data).toEqual({
      publicEventsById: [{ id: 'harbour-walk', clubId: null, clubName: null, clubAvatarUrl: null }],
      publicMapObjectsById: [],
    })
  })

  it('find the meetups of ambassadors and leaders that are not over, and as many as are asked for', async () => {
    const backend = createBackend()
    const { known } = backend.data.meetups
    known.get('harbour-walk')!.endsAt = Date.now() - 1
    known.get('frost-watch')!.isPrivate = true
    const look = async () => {
      const bounds = '{ sw: { lat: 51.456, lng: -0.158 }, ne: { lat: 51.546, lng: -0.091 } }'
      const { data } = await ask(
        `{ communityAmbassadorMeetupsInLatLngBounds(input: { zoomLevel: 13, bounds: ${bounds} }) {
             mapObjects { id mapObjectType event { id } park { poiName } } } }`,
        backend,
      )
      return data.communityAmbassadorMeetupsInLatLngBounds.mapObjects as {
        id: string
        mapObjectType: string
      }[]
    }
    const usual = await look()
    expect(usual.filter(({ id }) => id.startsWith('made-'))).toEqual([
      { id: 'made-grand-tour', mapObjectType: 'CA_EVENT', event: { id: 'grand-tour' }, park: null },
    ])
    expect(new Set(usual.map(({ mapObjectType }) => mapObjectType))).toEqual(new Set(['CA_EVENT', 'PARK']))
    backend.control.crowdMap(1000)
    const { length } = await look()
    expect(length).toBeGreaterThan(800)
    expect(length).toBeLessThan(1200)
  })

  it.each([
    '{ me { id } }',
    '{ event(id: "harbour-walk") { members { edges { node { id } } } } }',
    '{ club(id: "night-owls") { name } }',
    '{ locationSharingSession(id: "on-the-way") { id } }',
    '{ publicEventsById(ids: ["harbour-walk"]) { members { edges { node { id } } } } }',
    'mutation { trackClientAction(input: { actionType: "", jsonPayload: "" }) { success } }',
  ])('cannot ask %s', async (query) => {
    expect(await ask(query)).toMatchObject({
      status: 400,
      errors: [{ message: expect.stringMatching(/^Cannot query field/) }],
    })
  })
})
