import { useEffect, useRef, useState } from 'react'
import { isCancelled } from '../http/isCancelled'
import { useOnNetworkReturn } from '../http/useOnNetworkReturn'
import { delay } from '../time/timeout'

interface Answer<Item> {
  /**
   * The text that `found` belongs to. It is empty until the first answer has come, and again when the field is cleared:
   * then everything shows.
   */
  searchedText: string
  /** Also empty after a failure. */
  found: readonly Item[]
  hasFailed: boolean
}

export interface Search<Item> extends Answer<Item> {
  /** Somebody has typed. The field itself keeps the text, so that the list does not re-render with each letter. */
  changeText: (text: string) => void
}

interface Options<Item> {
  /** Gets the text without the blanks around it, and never an empty one. Rejects when it fails. */
  find: (text: string, signal: AbortSignal) => Promise<readonly Item[]>
  report: (failure: unknown) => void
  /** How long to wait after the last letter before the search begins. */
  pauseMs?: number
  /** Searches at the first letter, and then at most once per `pauseMs` while somebody types on. */
  isLive?: boolean
}

const NOTHING = { searchedText: '', found: [], hasFailed: false }

/**
 * Searches for what somebody types. Only the answer to the latest text counts, and until it comes, what showed before
 * stays. What has failed is searched again when the network is back.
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
    // Browsers keep 32 bits of a delay, so a very negative one would become a long one.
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
  useOnNetworkReturn(() => answer.hasFailed && changeText(latestText.current))

  return { ...answer, changeText }
}
