import { autoUpdate } from '@floating-ui/react-dom'
import { useLayoutEffect, useRef, useState } from 'react'
import styles from './SpotlightOverlay.module.css'

interface Props {
  target: HTMLElement
  borderRadius: number
}

const measure = (target: HTMLElement) => {
  const { top, left, width, height } = target.getBoundingClientRect()
  return { translate: `${left}px ${top}px`, width: `${width}px`, height: `${height}px` }
}

/** Dims everything but the target, and follows the target when it moves. */
export function SpotlightOverlay({ target, borderRadius }: Props) {
  const ring = useRef<HTMLDivElement>(null)
  // Starts at the target, or it would fly in from the corner.
  const [firstPlace] = useState(() => measure(target))
  useLayoutEffect(() => {
    const { style } = ring.current!
    return autoUpdate(target, ring.current!, () => void Object.assign(style, measure(target)))
  }, [target])
  return (
    <div
      ref={ring}
      className={styles.ring}
      style={{ ...firstPlace, borderRadius: `calc(${borderRadius}px + var(--ring))` }}
    />
  )
}
