import { useContext, useEffect, useState } from 'react'
import { QueryViewContext } from './QueryViewContext'

/**
 * Keeps what a component shows while a change of the record store has left holes in the page's data, until the
 * page's query has filled them.
 */
export function useWholeData<Data>(data: Data): Data {
  const { filler } = useContext(QueryViewContext)
  const [latest, setLatest] = useState(data)
  const [kept, setKept] = useState<{ data: Data }>()
  if (data !== latest) {
    setLatest(data)
    if (!kept && filler?.hasNewHoles()) setKept({ data: latest })
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: holes come with new data
  useEffect(() => {
    let isOver = false
    filler?.fill().then((isDone) => {
      if (isDone && !isOver) setKept(undefined)
    })
    return () => {
      isOver = true
    }
  }, [data, filler])

  return kept ? kept.data : data
}
