import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'

export interface IntersectionOptions {
  onElementEnter?: () => void
  onElementLeave?: () => void
  /** How many milliseconds the element has to stay in view, or out of it, before that counts. 500 by default. */
  delayMs?: number
  /** Calls `onElementEnter` only once, and `onElementLeave` never. */
  stopObservingAfterIntersected?: boolean
  className?: string
  children?: ReactNode
  ref?: Ref<HTMLDivElement>
}

interface Props extends IntersectionOptions {
  /** Returns the scrolling area around the element. Called once. Without an area, nothing is observed. */
  getViewport: (element: HTMLElement) => Element | null | undefined
}

/** Reports when at least a tenth of its content has come into view, and when it has left again. */
export function IntersectionObserverView({ className, children, ref, ...options }: Props) {
  const [id] = useState(() => `intersection-${crypto.randomUUID()}`)
  const content = useRef<HTMLDivElement>(null)
  useImperativeHandle(ref, () => content.current!, [])
  const getOptions = useEffectEvent(() => options)

  useEffect(() => {
    const element = content.current!
    const root = getOptions().getViewport(element)
    if (!root) return

    let hasEntered = false
    let change: ReturnType<typeof setTimeout> | undefined
    const enter = () => {
      hasEntered = true
      if (getOptions().stopObservingAfterIntersected) observer.disconnect()
      getOptions().onElementEnter?.()
    }
    const leave = () => {
      hasEntered = false
      getOptions().onElementLeave?.()
    }
    const observer = new IntersectionObserver(
      (notices) => {
        clearTimeout(change)
        const { delayMs = 500 } = getOptions()
        if (notices.at(-1)?.isIntersecting) change = setTimeout(enter, delayMs)
        else if (hasEntered) change = setTimeout(leave, delayMs)
      },
      // Positioned elements, such as a header, don't count as being in the body.
      { root: root === document.body ? null : root, threshold: 0.1 },
    )
    observer.observe(element)
    return () => {
      observer.disconnect()
      clearTimeout(change)
    }
  }, [])

  return (
    <div ref={content} className={className} data-intersection-id={id}>
      {children}
    </div>
  )
}
