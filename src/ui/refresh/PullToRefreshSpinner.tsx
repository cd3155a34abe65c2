import type { HTMLAttributes } from 'react'
import { classNames } from '../classNames'
import { getDuration } from '../motion/motion'
import { DEFAULT_SPRING_CONFIG } from '../motion/springs'
import { useMotion } from '../motion/useMotion'
import { usePresence } from '../motion/usePresence'
import { UISpinner } from '../text/UISpinner'
import styles from './PullToRefresh.module.css'

interface Props extends HTMLAttributes<HTMLDivElement> {
  show: boolean
}

/** Slides down over the content during a refresh. Its parent has to be positioned, and to hide its overflow. */
export const PullToRefreshSpinner = (props: Props) =>
  usePresence(props.show, getDuration(DEFAULT_SPRING_CONFIG)) ? <SpinnerBox {...props} /> : null

const comeDown = (position: number) => ({ transform: `translateY(${200 * position - 100}px)` })

function SpinnerBox({ show, className, ...box }: Props) {
  const ref = useMotion<HTMLDivElement>(show, comeDown, { motion: DEFAULT_SPRING_CONFIG })
  return (
    <div aria-busy={show} {...box} ref={ref} className={classNames(styles.spinner, className)}>
      <UISpinner size={30} color="white" />
    </div>
  )
}
