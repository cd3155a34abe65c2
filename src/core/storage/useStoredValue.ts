import { useCallback, useSyncExternalStore } from 'react'
import type { PersistedStore } from './PersistedStore'

/** Reads a value of a store, and re-renders the component when it changes. */
export function useStoredValue<Fields extends object, Key extends keyof Fields & string>(
  store: PersistedStore<Fields>,
  key: Key,
): Fields[Key] | undefined {
  const subscribe = useCallback(
    (listener: () => void) => {
      store.subscribe(key, listener)
      return () => store.unsubscribe(key, listener)
    },
    [store, key],
  )
  return useSyncExternalStore(subscribe, () => store.get(key))
}
