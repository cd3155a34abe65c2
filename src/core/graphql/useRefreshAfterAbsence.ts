import { useEffect, useEffectEvent, useRef } from 'react'
import { useQuillmarPage } from '../navigation/page/QuillmarPageContext'
import { TimeMs } from '../time/TimeMs'
import { useRefresh } from './QueryViewContext'

/** After a shorter absence, the page stays as it was. */
const SHORT_ABSENCE_MS = TimeMs.MINUTE

interface Options {
  isNeeded?: boolean
  /** For a page whose slides show its data, too. */
  updatesUnderSlides?: boolean
  /** Called in place of the query's own refresh. */
  refresh?: () => Promise<unknown>
}

/** Refreshes the surrounding query when somebody comes back after a while, from another page or another app. */
export function useRefreshAfterAbsence({
  isNeeded = true,
  updatesUnderSlides = false,
  refresh,
}: Options = {}): void {
  const refreshQuery = useRefresh()
  const { isInteractive, isActivePage } = useQuillmarPage()
  const isInFront = updatesUnderSlides ? isActivePage : isInteractive
  const leftAt = useRef<number>(undefined)

  const notice = useEffectEvent(() => {
    if (document.hidden) {
      leftAt.current ??= Date.now()
      return
    }
    const isBackLate = leftAt.current && Date.now() - leftAt.current > SHORT_ABSENCE_MS
    leftAt.current = undefined
    if (isBackLate && isNeeded) void (refresh ?? refreshQuery)()
  })
  useEffect(() => {
    if (!isInFront) {
      leftAt.current ??= Date.now()
      return
    }
    const listener = () => notice()
    listener()
    document.addEventListener('visibilitychange', listener)
    return () => document.removeEventListener('visibilitychange', listener)
  }, [isInFront])
}
