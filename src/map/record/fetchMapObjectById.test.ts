import { graphql } from 'react-relay'
import { expect, it, vi } from 'vitest'
import type { fetchMapObjectByIdTest_Query } from '@/__generated__/fetchMapObjectByIdTest_Query.graphql'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { fetchData } from '@/core/graphql/fetchData'
import { findObjectsWithin } from '../../../backend/map/objects/findObjects'
import { startBackend } from '../../../testing/startBackend'
import { fetchMapObjectById } from './fetchMapObjectById'

it('asks for a map object every time, and says so when there is none or no response', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { control, data } = startBackend()
  const environment = createGraphQLEnvironment('graphql')
  const generic = { id: 'g', mapIconUrl: null, location: null }
  data.mapObjects.known.set('stand', { id: 'stand', mapObjectType: 'GENERIC', generic } as never)

  for (const _ of [1, 2]) {
    expect(await fetchMapObjectById(environment, 'stand')).toMatchObject({ mapObjectType: 'GENERIC' })
  }
  expect(await fetchMapObjectById(environment, 'gone')).toBeNull()
  control.answer('getMapObjectById_Query', { status: 500 })
  await expect(fetchMapObjectById(environment, 'stand')).rejects.toThrow()
  expect(control.getReceived('getMapObjectById_Query')).toHaveLength(4)
})

it('loads the name of a boss that has just hatched, which no earlier response hides again', async () => {
  const { control, data } = startBackend()
  const environment = createGraphQLEnvironment('graphql')
  const around = { sw: { lat: 51.47, lng: -0.01 }, ne: { lat: 51.49, lng: 0.01 } }
  const { id } = findObjectsWithin(data.mapObjects, around, ['MRL_GYM'], false)[0]!
  const now = new Date().toISOString()
  const announce = (bossName: string) => {
    const raid = { rating: 5, bossName, startTime: now, hatchTime: now, endTime: now }
    control.changeMapObject(id, { mrlGym: { raid } })
  }
  const readBoss = async () => {
    const query = graphql`
      query fetchMapObjectByIdTest_Query($ids: [ID!]!) {
        mapObjectsById(ids: $ids) {
          mrlGym {
            raid {
              bossName
            }
          }
        }
      }
    `
    const { mapObjectsById } = await fetchData<fetchMapObjectByIdTest_Query>(
      environment,
      query,
      { ids: [id] },
      { force: false },
    )
    return mapObjectsById[0]!.mrlGym!.raid!.bossName
  }
  announce('')
  expect(await readBoss()).toBe('')
  announce('Owl')
  await fetchMapObjectById(environment, id)
  const records = Object.values(environment.getStore().getSource().toJSON())
  expect(records.map((record) => record?.bossName)).toContain('Owl')
  expect(await readBoss()).toBe('Owl')
})
