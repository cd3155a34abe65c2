import { useEffect, useRef, useState } from 'react'
import { isCancelled } from '../http/isCancelled'
import { useOnNetworkRecovery } from '../http/useOnNetworkRecovery'
import { delay } from '../time/timeout'

interface Answer<Item> {
  /**
   * The text that `found` belongs to. Empty until the first answer comes, and again when the field is cleared:
   * everything shows then.
   */
  searchedText: string
  /** Also empty after a failure. */
  found: readonly Item[]
  hasFailed: boolean
}

export interface Search<Item> extends Answer<Item> {
  /** Call this when somebody types. The field keeps the text, so that the list doesn't re-render with each letter. */
  changeText: (text: string) => void
}

interface Options<Item> {
  /** Gets the text without surrounding spaces, and never an empty one. Should reject on failure. */
  find: (text: string, signal: AbortSignal) => Promise<readonly Item[]>
  report: (failure: unknown) => void
  /** How long to wait after the last letter before searching. */
  pauseMs?: number
  /** Searches at the first letter, and then at most once per `pauseMs` while somebody keeps typing. */
  isLive?: boolean
}

const NOTHING = { searchedText: '', found: [], hasFailed: false }

/**
 * Searches for what somebody types. Only the answer to the latest text counts, and until it comes, the previous results
 * stay. A failed search is repeated when the network returns.
 */
export function useSearch<Item>({ find, report, pauseMs = 500, isLive }: Options<Item>): Search<Item> {
  const [answer, setAnswer] = useState<Answer<Item>>(NOTHING)
  const latest = useRef<AbortController>(undefined)
  const latestText = useRef('')
  const begunAt = useRef(0)
  useEffect(() => () => latest.current?.abort(), [])

  const changeText = async (text: string) => {
    latest.current?.abort()
    latestText.current = text
    const searchedText = text.trim()
    if (!searchedText) return setAnswer(NOTHING)
    latest.current = new AbortController()
    const { signal } = latest.current
    const elapsed = isLive ? Date.now() - begunAt.current : 0
    // Browsers truncate a delay to 32 bits, so a very negative one would become a long one.
    await delay(Math.max(pauseMs - elapsed, 0))
    if (signal.aborted) return
    begunAt.current = Date.now()
    try {
      const found = await find(searchedText, signal)
      if (!signal.aborted) setAnswer({ searchedText, found, hasFailed: false })
    } catch (failure) {
      if (signal.aborted || isCancelled(failure)) return
      report(failure)
      setAnswer({ searchedText, found: [], hasFailed: true })
    }
  }
  useOnNetworkRecovery(() => answer.hasFailed && changeText(latestText.current))

  return { ...answer, changeText }
}
