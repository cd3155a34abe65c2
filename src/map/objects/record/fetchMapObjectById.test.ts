import { expect, it, vi } from 'vitest'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { startBackend } from '../../../../testing/startBackend'
import { fetchMapObjectById } from './fetchMapObjectById'

it('asks for a map object each time, and says when there is none or no answer', async () => {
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
