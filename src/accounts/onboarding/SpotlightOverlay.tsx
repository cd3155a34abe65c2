import { autoUpdate } from '@floating-ui/react-dom'
import { useLayoutEffect, useRef } from 'react'
import styles from './SpotlightOverlay.module.css'

interface Props {
  target: HTMLElement
  borderRadius: number
}

/** Dims everything but the target, and follows the target when it moves. */
export function SpotlightOverlay({ target, borderRadius }: Props) {
  const ring = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const { style } = ring.current!
    return autoUpdate(target, ring.current!, () => {
      const { top, left, width, height } = target.getBoundingClientRect()
      Object.assign(style, {
        translate: `${left}px ${top}px`,
        width: `${width}px`,
        height: `${height}px`,
      })
    })
  }, [target])
  return (
    <div
      ref={ring}
      className={styles.ring}
      style={{ borderRadius: `calc(${borderRadius}px + var(--ring))` }}
    />
  )
}
