import { useEffect, useMemo, useRef, useSyncExternalStore } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { ReaderSelector } from 'relay-runtime'
import { refetchQuery } from './refetchQuery'
import { StoreReader } from './StoreReader'

const NOTHING = { subscribe: () => () => {}, read: () => null, findHole: () => undefined }

/** Reads what is selected, without holes, and draws the component anew when that changes. */
export function useStoreData(selector: ReaderSelector | null | undefined): unknown {
  const environment = useRelayEnvironment()
  const former = useRef<StoreReader>(undefined)
  const reader = useMemo(
    () => (selector ? new StoreReader(environment, selector, former.current) : NOTHING),
    [environment, selector],
  )
  useEffect(() => {
    former.current = reader instanceof StoreReader ? reader : undefined
  })
  const data = useSyncExternalStore(reader.subscribe, reader.read)
  const hole = data === undefined && reader.findHole()
  // React's `use` must not depend on whether something is missing.
  if (hole) throw refetchQuery(environment, hole)
  return data ?? null
}
