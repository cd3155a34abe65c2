import type { HTMLAttributes } from 'react'
import { fade } from './fade'
import { getDuration, type Motion, NO_ANIMATION } from './motion'
import { DEFAULT_SPRING_CONFIG } from './springs'
import { useMotion } from './useMotion'
import { usePresence } from './usePresence'

interface Props extends HTMLAttributes<HTMLDivElement> {
  show: boolean
  /** "fade-in" vanishes at once, "fade-out" appears at once. */
  type?: 'fade-in-out' | 'fade-in' | 'fade-out'
  delayEnterMs?: number
  /** Without it, the fade follows a spring. */
  durationMs?: number
}

/** Fades its children in and out. Hidden ones are not in the page. */
export function UIFadeTransition({ type = 'fade-in-out', durationMs, ...props }: Props) {
  const { show } = props
  const motion = durationMs === undefined ? DEFAULT_SPRING_CONFIG : { durationMs }
  const isPresent = usePresence(show, getDuration(motion))
  if (!(type === 'fade-in' ? show : isPresent)) return null
  return <Fading {...props} motion={type === 'fade-out' && show ? NO_ANIMATION : motion} />
}

interface FadingProps extends Omit<Props, 'type' | 'durationMs'> {
  motion: Motion
}

function Fading({ show, motion, delayEnterMs, ...wrapper }: FadingProps) {
  const ref = useMotion<HTMLDivElement>(show, fade, { motion, delayMs: delayEnterMs })
  return <div {...wrapper} ref={ref} inert={!show} />
}
