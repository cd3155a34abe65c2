import { type PointerEvent, useEffect, useLayoutEffect, useRef, useState } from 'react'
import type { ListedConversation } from '../list/DmConnectionLoader'

interface View {
  hasRequests: boolean
  conversations: readonly Pick<ListedConversation, 'id'>[]
}

/** The click of a tap comes a moment after the finger has left. */
const CLICK_DELAY_MS = 300

const isSame = (one: View, other: View) =>
  one.hasRequests === other.hasRequests &&
  one.conversations.length === other.conversations.length &&
  one.conversations.every(({ id }, place) => id === other.conversations[place]!.id)

/**
 * While a finger is down, everything stays where it was when the finger touched the screen, so that a tap opens what
 * the person has touched, however often others write in the meantime.
 */
export function useSteadyView<Latest extends View>(latest: Latest) {
  const [held, setHeld] = useState<Latest>()
  const view = held ?? latest

  /** What the page shows, what it showed before, and since when a person has seen the change. */
  const drawn = useRef({ view, former: view, seenAt: 0 })
  useLayoutEffect(() => {
    const { current } = drawn
    if (isSame(current.view, view)) {
      current.view = view
      return
    }
    const change = { view, former: current.view, seenAt: Number.POSITIVE_INFINITY }
    drawn.current = change
    // The first frame paints it, and when the second one begins, it is on the screen.
    requestAnimationFrame(() =>
      requestAnimationFrame((time) => {
        change.seenAt = time
      }),
    )
  }, [view])

  useEffect(() => {
    if (!held) return
    const release = () => setHeld(undefined)
    let timer: ReturnType<typeof setTimeout> | undefined
    const releaseSoon = () => {
      timer = setTimeout(release, CLICK_DELAY_MS)
    }
    window.addEventListener('pointerup', releaseSoon)
    window.addEventListener('pointercancel', release)
    return () => {
      clearTimeout(timer)
      window.removeEventListener('pointerup', releaseSoon)
      window.removeEventListener('pointercancel', release)
    }
  }, [held])

  /** A busy phone reports the touch late, when it may already have drawn a change that the person had not seen yet. */
  const onPointerDown = ({ button, pointerType, timeStamp }: PointerEvent) => {
    // After a right click, some browsers don't report when the button is released.
    if (button) return
    const { view, former, seenAt } = drawn.current
    setHeld(pointerType === 'touch' && timeStamp < seenAt ? former : view)
  }
  return { view, onPointerDown }
}
