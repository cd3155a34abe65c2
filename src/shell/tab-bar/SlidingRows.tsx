import type { ReactNode } from 'react'
import { DEFAULT_SPRING_CONFIG } from '@/ui/motion/springs'
import { useMotion } from '@/ui/motion/useMotion'
import styles from './SlidingRows.module.css'

interface Props {
  isSecond: boolean
  children: [first: ReactNode, second: ReactNode]
}

const slide = (position: number) => ({ transform: `translateY(${position * -50}%)` })

/** Shows one of two rows, and slides to the other. */
export function SlidingRows({ isSecond, children: [first, second] }: Props) {
  const track = useMotion<HTMLSpanElement>(isSecond, slide, { motion: DEFAULT_SPRING_CONFIG })
  return (
    <span className={styles.window}>
      <span ref={track} className={styles.track}>
        <span className={styles.row} aria-hidden={isSecond}>
          {first}
        </span>
        <span className={styles.row} aria-hidden={!isSecond}>
          {second}
        </span>
      </span>
    </span>
  )
}
