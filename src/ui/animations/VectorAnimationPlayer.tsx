import type { AnimationItem } from 'lottie-web'
import { useEffect, useEffectEvent, useRef } from 'react'
import { logError } from '@/core/reporting/logError'
import { classNames } from '../classNames'
import { isStill } from '../motion/motion'
import type { VectorAnimation } from './VectorAnimation'
import styles from './VectorAnimationPlayer.module.css'

interface Props {
  data: VectorAnimation
  loop?: boolean
  /** Gives the box its size. */
  className?: string
  /** Called with each player that begins, to control it. */
  onPlayer?: (player: AnimationItem) => void
}

/** Plays a drawing in a box, for the eyes only. Who wants no motion sees its end. */
export function VectorAnimationPlayer({ data, loop = false, className, onPlayer }: Props) {
  const drawing = useRef<HTMLDivElement>(null)
  const tell = useEffectEvent((player: AnimationItem) => onPlayer?.(player))

  useEffect(() => {
    let isGone = false
    let player: AnimationItem | undefined
    // A decoration is not worth the reload that `loadWithRetry` ends in.
    import('lottie-web/build/player/lottie_light')
      .then(({ default: lottie }) => {
        if (isGone) return
        player = lottie.loadAnimation({
          container: drawing.current!,
          renderer: 'svg',
          loop,
          autoplay: !isStill(),
          // The player writes into what it plays, which must not share parts either, as in a `structuredClone`.
          animationData: JSON.parse(JSON.stringify(data)),
        })
        if (isStill()) player.goToAndStop(data.op - data.ip - 1, true)
        tell(player)
      })
      .catch((error) => logError('play', 'VectorAnimationPlayer', 'VectorAnimationPlayer', error))
    return () => {
      isGone = true
      player?.destroy()
    }
  }, [data, loop])

  return (
    <div className={classNames(styles.box, className)} aria-hidden>
      <div ref={drawing} className={styles.drawing} />
    </div>
  )
}
