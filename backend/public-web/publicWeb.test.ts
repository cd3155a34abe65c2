// @vitest-environment node
import { describe, expect, it } from 'vitest'
import { createBackend } from '../createBackend'
import { sendOperation } from '../graphql/sendOperation'
import { putOnMap } from '../meetups/putOnMap'

const ask = (query: string, backend = createBackend()) =>
  sendOperation(backend, query, {}, { as: 'ada', path: '/public/graphql' })

describe('people without an account', () => {
  it('learn when and where a public meetup is', async () => {
    const backend = createBackend()
    putOnMap(backend.data, backend.data.meetups.known.get('harbour-walk')!)
    const facts = 'id name clubName eventTime eventEndTime address badgeGrants'
    const { data } = await ask(
      `{ publicEventsById(ids: ["harbour-walk", "unknown"]) { ${facts} }
         publicMapObjectsById(ids: ["made-harbour-walk", "unknown"]) { id event { ${facts} } } }`,
      backend,
    )
    const [event] = data.publicEventsById
    expect(event).toMatchObject({ id: 'harbour-walk', name: 'Harbour walk', clubName: 'Harbour Hunters' })
    expect(data.publicEventsById).toEqual([event])
    expect(data.publicMapObjectsById).toEqual([{ id: 'made-harbour-walk', event }])
  })

  it('learn nothing of what is private', async () => {
    const backend = createBackend()
    const walk = backend.data.meetups.known.get('harbour-walk')!
    walk.clubId = 'night-owls'
    const { data } = await ask(
      '{ publicEventsById(ids: ["harbour-walk", "night-owls-council"]) { id clubId clubName clubAvatarUrl } }',
      backend,
    )
    expect(data.publicEventsById).toEqual([
      { id: 'harbour-walk', clubId: null, clubName: null, clubAvatarUrl: null },
    ])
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
