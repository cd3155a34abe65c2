import { type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { getDuration, getWay, type Motion } from './motion'

type Look = Record<'opacity', number> | Record<'transform', string>

interface Options {
  motion: Motion
  /** Before the element begins to appear. */
  delayMs?: number
  /** Called whenever the element has come to rest, shown or hidden. */
  onRest?: (isShown: boolean) => void
}

/** How far on its way the spring is after some time; the way is even between two of its steps. */
const findPosition = (way: number[], share: number): number => {
  const step = Math.min(Math.max(share, 0), 1) * (way.length - 1)
  const before = way[Math.floor(step)]!
  return before + (way[Math.ceil(step)]! - before) * (step % 1)
}

/**
 * Lets an element come and go. `look` says how it looks on its way, from 0, hidden, to 1, shown. The browser
 * itself moves it, so a busy page does not make it stutter. A change of mind turns it round where it is.
 */
export function useMotion<Target extends HTMLElement>(
  isShown: boolean,
  look: (position: number) => Look,
  { motion, delayMs = 0, onRest }: Options,
): RefObject<Target | null> {
  const ref = useRef<Target>(null)
  const position = useRef(0)
  const rest = useEffectEvent(() => onRest?.(isShown))

  const move = useEffectEvent(() => {
    const element = ref.current!
    const start = position.current
    const end = isShown ? 1 : 0
    const way = getWay(motion)
    const duration = start === end ? 0 : getDuration(motion)
    const delay = isShown && duration ? delayMs : 0

    Object.assign(element.style, look(end))
    const keyframes = way.map((step) => look(start + (end - start) * step))
    const animation = duration
      ? element.animate(keyframes as Keyframe[], { duration, delay, fill: 'backwards' })
      : undefined
    const timer = setTimeout(rest, delay + duration)
    return () => {
      const share = animation ? (Number(animation.currentTime) - delay) / duration : 1
      position.current = start + (end - start) * findPosition(way, share)
      animation?.cancel()
      clearTimeout(timer)
    }
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: it sets out anew only when it is to come or go
  useLayoutEffect(() => move(), [isShown])
  return ref
}
