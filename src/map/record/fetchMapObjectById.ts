import type { Environment } from 'relay-runtime'
import { type FetchedMapObject, fetchMapObjectsById } from './fetchMapObjectsById'

/** Resolves to null if there is none with this id. */
export async function fetchMapObjectById(
  environment: Environment,
  mapObjectId: string,
): Promise<FetchedMapObject | null> {
  const found = await fetchMapObjectsById(environment, [mapObjectId])
  return found.find(({ id }) => id === mapObjectId) ?? null
}
