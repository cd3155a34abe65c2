import { startTransition, useContext, useEffect, useMemo, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { type ReaderSelector, recycleNodesInto } from 'relay-runtime'
import { refetchQuery } from './refetchQuery'
import { StoreReader } from './StoreReader'
import { StoreReadersContext } from './StoreReadersContext'

/**
 * Whether new data refers to a record that was not there before and that another component will read. When a row is
 * removed, those after it only move up.
 */
function bringsRecord(data: unknown, former: unknown): boolean {
  if (data === former || !(data instanceof Object)) return false
  if (Array.isArray(data) && Array.isArray(former)) {
    let next = 0
    return data.some((item) => {
      while (next < former.length) if (!bringsRecord(item, former[next++])) return false
      return bringsRecord(item, undefined)
    })
  }
  const [latest, known] = [data, Object(former)] as [Record<string, unknown>, Record<string, unknown>]
  if (latest.__fragments && latest.__id !== known.__id) return true
  return Object.keys(latest).some((key) => !key.startsWith('__') && bringsRecord(latest[key], known[key]))
}

/** Reads the selected data once it is complete, and re-renders the component when it changes. */
export function useStoreData(wanted: ReaderSelector | null | undefined): unknown {
  const environment = useRelayEnvironment()
  const readers = useContext(StoreReadersContext)
  const drawn = useRef<{ reader?: StoreReader; data?: unknown }>({})
  // A new reference to the same record must not make a new reader.
  const selector = recycleNodesInto(drawn.current.reader?.selector, wanted)
  const initial = useMemo(() => {
    const reader = selector ? new StoreReader(environment, selector, drawn.current.reader) : undefined
    if (reader) readers?.add(reader)
    return { reader, data: reader?.data }
  }, [environment, selector, readers])
  const { reader } = initial
  const [latest, setLatest] = useState(initial)
  const shown = latest.reader === reader ? latest : initial

  useEffect(() => {
    const former = drawn.current.reader
    if (former && former !== shown.reader) readers?.delete(former)
    drawn.current = shown
  })
  useEffect(
    () =>
      reader?.subscribe((data) => {
        const draw = () => setLatest({ reader, data })
        // The component that reads the new record may suspend. In a transition, React keeps the page as it is.
        if (bringsRecord(data, drawn.current.data)) startTransition(draw)
        else draw()
      }),
    [reader],
  )
  const incomplete = shown.data === undefined && reader?.findIncomplete()
  // A thrown promise suspends, too. React's `use` must not depend on whether something is missing.
  if (incomplete) throw refetchQuery(environment, incomplete)
  return shown.data ?? null
}
