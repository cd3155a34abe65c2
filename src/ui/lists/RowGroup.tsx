import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react'

interface Props {
  viewport: RefObject<HTMLElement | null>
  children: ReactNode
}

/** Some rows of a long list. While they are more than two screens away, an empty box of their height stands in. */
export function RowGroup({ viewport, children }: Props) {
  const box = useRef<HTMLDivElement>(null)
  const [height, setHeight] = useState<number>()

  useEffect(() => {
    const follow = (entries: IntersectionObserverEntry[]) => {
      const { isIntersecting, boundingClientRect } = entries.at(-1)!
      // Nothing of a hidden page has a size. It stays as it is, and so does what has the focus.
      if (!boundingClientRect.width || box.current!.contains(document.activeElement)) return
      setHeight(isIntersecting ? undefined : boundingClientRect.height)
    }
    const observer = new IntersectionObserver(follow, { root: viewport.current, rootMargin: '200% 0px' })
    observer.observe(box.current!)
    return () => observer.disconnect()
  }, [viewport])

  return (
    <div ref={box} style={{ height }}>
      {height === undefined && children}
    </div>
  )
}
