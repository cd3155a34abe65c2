import type { Backend } from '../backend/createBackend'

/** Gives Ada the map in three dimensions. */
export function showGlenmoraMap({ data, control }: Backend): void {
  const { featureFlags } = data.accounts.people.find(({ id }) => id === 'ada')!
  control.changePerson('ada', { featureFlags: [...featureFlags, 'glenmora_map_provider'] })
}
