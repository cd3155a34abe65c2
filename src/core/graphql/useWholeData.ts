import { use, useContext, useEffect, useMemo, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { Environment, SingularReaderSelector } from 'relay-runtime'
import { QueryViewContext } from './QueryViewContext'

interface Mounted<Data> {
  environment: Environment
  /** The last data without holes. */
  whole?: Data
}

/**
 * Another operation can link a record into a page's data of which it has read fewer fields than the page shows.
 * Until the page's query has filled such holes, a component keeps its last whole data; one that is only about
 * to be drawn waits. What the query can't fill stays open. `selectors` say where the data was read.
 */
export function useWholeData<Data>(data: Data, selectors: readonly SingularReaderSelector[]): Data {
  const environment = useRelayEnvironment()
  const { fillHoles } = useContext(QueryViewContext)
  const [isLeftOpen, setIsLeftOpen] = useState(false)
  const mounted = useRef<Mounted<Data>>(undefined)
  const before = mounted.current?.environment === environment ? mounted.current : undefined

  // biome-ignore lint/correctness/useExhaustiveDependencies: holes come and go with the data
  const hasHoles = useMemo(
    () => selectors.some((selector) => environment.lookup(selector).isMissingData),
    [environment, selectors, data],
  )
  const filling = hasHoles && !before ? fillHoles(true) : undefined
  if (filling) use(filling)

  const whole = hasHoles ? before?.whole : data
  const isKept = hasHoles && whole !== undefined
  useEffect(() => {
    mounted.current = { environment, whole }
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: other records have other holes
  useEffect(() => {
    if (!isKept) return
    let isOver = false
    fillHoles(false)?.then((hasAnswer) => {
      if (!isOver) setIsLeftOpen(hasAnswer)
    })
    return () => {
      isOver = true
      setIsLeftOpen(false)
    }
  }, [isKept, selectors, fillHoles])

  return isKept && !isLeftOpen ? whole : data
}
