import type { Environment } from 'relay-runtime'
import { logFailure } from '@/core/graphql/logFailure'
import { fetchMapObjectById } from './fetchMapObjectById'

const asked = new WeakMap<Environment, Set<string>>()

/**
 * Brings a map object up to date because of something that happens to it. All who show it may notice that, at any time:
 * only the first of them asks the backend, the next one only if that has failed.
 */
export function fetchMapObjectOnce(environment: Environment, mapObjectId: string, event: string): void {
  const events = asked.get(environment) ?? new Set()
  asked.set(environment, events)
  const key = `${mapObjectId} ${event}`
  if (events.has(key)) return
  events.add(key)
  fetchMapObjectById(environment, mapObjectId).catch((failure) => {
    events.delete(key)
    logFailure('getMapObjectById_Query', failure)
  })
}
