import { useContext, useEffectEvent, useLayoutEffect, useState } from 'react'
import { IsInFrontContext } from './IsInFrontContext'

/**
 * Returns the `close` of a drawer that waits below other pages. If the app closes all dialogs to open one of these, the
 * drawer stays open, and is there again when the person comes back.
 */
export function useCloseInFront(close: () => void): () => void {
  const isInFront = useContext(IsInFrontContext)
  const [isAsked, setIsAsked] = useState(false)
  const answer = useEffectEvent(() => {
    setIsAsked(false)
    if (isInFront) close()
  })
  // By then, the app has gone to the other page. A link's own action, which may open the drawer again, comes later.
  useLayoutEffect(() => {
    if (isAsked) answer()
  }, [isAsked])
  return () => setIsAsked(true)
}
