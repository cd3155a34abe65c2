// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createBackend } from '../../createBackend'
import { sendMutation } from '../../graphql/sendMutation'
import { sendOperation } from '../../graphql/sendOperation'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const GYMS = ['mrl-gym-12800-8516-0', 'mrl-gym-12800-8516-1']

it('people who are near or friends hear of a flare, unless one has blocked the other', async () => {
  const backend = createBackend()
  const { data } = backend
  const person = (id: string) => backend.control.changePerson(id, { friendIds: [], blockedIds: [] })
  for (const { id } of data.accounts.people) person(id)
  data.location.clear()
  for (const id of ['cleo', 'dev-nair', 'farid']) data.location.set(id, '[0, 51.5]')
  backend.control.changePerson('bruno', { friendIds: ['ada', 'greta'], blockedIds: ['greta', 'dev-nair'] })
  backend.control.changePerson('farid', { blockedIds: ['bruno'] })
  const publish = vi.spyOn(data.realtime, 'publish')
  backend.control.lightFlare('bruno', GYMS[0]!)
  backend.control.lightFlare('bruno', null)
  const heard = publish.mock.calls.map(
    ([topic, , update]) => `${topic} ${(update as { updateType: string }).updateType}`,
  )
  const listeners = ['user-ada', 'user-bruno', 'user-cleo']
  expect(heard.sort()).toEqual(listeners.flatMap((topic) => [`${topic} created`, `${topic} deleted`]))
})

it('somebody has one flare, which moves to another gym and goes out when its time is up', async () => {
  const backend = createBackend()
  for (const id of GYMS) backend.control.changeMapObject(id, { mrlGym: { beacons: [] } })
  const light = (dropId: string) =>
    sendMutation(backend, 'ada', 'createMRLBeacon', { dropId, location: { lat: 51.5, lng: 0 } }, 'dropId')
  const find = async () => {
    const query =
      'query ($ids: [ID!]!) { mapObjectsById(ids: $ids) { mrlGym { beacons { user { id } } } } me { mrlBeacon { dropId } } }'
    const { data } = await sendOperation(backend, query, { ids: GYMS }, { as: 'ada' })
    const counts = data.mapObjectsById.map(({ mrlGym }: { mrlGym: { beacons: [] } }) => mrlGym.beacons.length)
    return [...counts, data.me.mrlBeacon?.dropId]
  }
  await light(GYMS[0]!)
  await light(GYMS[1]!)
  expect(await find()).toEqual([0, 1, GYMS[1]])
  await vi.advanceTimersByTimeAsync(31 * 60_000)
  expect(await find()).toEqual([0, 0, undefined])

  await light(GYMS[0]!)
  const putOut = async () => {
    const { data } = await sendOperation(
      backend,
      'mutation { deleteMRLBeacon { success } }',
      {},
      { as: 'ada' },
    )
    return data.deleteMRLBeacon.success
  }
  // The second one is as after a lost response.
  expect([await putOut(), await putOut()]).toEqual([true, true])
  expect(await find()).toEqual([0, 0, undefined])
})
