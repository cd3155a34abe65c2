import { useEffect, useRef } from 'react'
import { onNetworkRecovery } from '@/core/http/networkRecoveries'
import { logError } from '@/core/reporting/logError'
import { classNames } from '../classNames'
import type { VectorAnimation } from './VectorAnimation'
import styles from './VectorAnimationPlayer.module.css'

interface Props {
  data: VectorAnimation
  loop?: boolean
  /** Draws at the full resolution of the screen, which is slow for a large drawing. */
  isSharp?: boolean
  /** Gives the box its size. */
  className?: string
}

/** Plays an animation as decoration, hidden from screen readers. With reduced motion, it shows the last frame. */
export function VectorAnimationPlayer({ data, loop = false, isSharp = false, className }: Props) {
  const box = useRef<HTMLDivElement>(null)

  useEffect(() => {
    let isGone = false
    let stop: (() => void) | undefined
    // Not with `loadWithRetry`, which may reload the page: a decoration is not worth that.
    const play = async () => {
      stop?.()
      try {
        const { loadPlayer, playVectorAnimation } = await import('./playVectorAnimation')
        await loadPlayer()
        if (!isGone) stop = playVectorAnimation(box.current!, { data, loop, isSharp })
      } catch (error) {
        logError('play', 'VectorAnimationPlayer', 'VectorAnimationPlayer', error)
        if (!isGone) stop = onNetworkRecovery(play)
      }
    }
    play()
    return () => {
      isGone = true
      stop?.()
    }
  }, [data, loop, isSharp])

  return <div ref={box} className={classNames(styles.box, className)} aria-hidden />
}
