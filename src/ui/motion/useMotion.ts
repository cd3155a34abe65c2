import { type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { AnimatedElement, type Look } from './AnimatedElement'
import type { Motion } from './motion'

interface Options {
  motion: Motion
  /** The delay before the element begins to appear. */
  delayMs?: number
  /** Called whenever the element has come to rest, shown or hidden. */
  onRest?: (isShown: boolean) => void
}

/**
 * Animates an element in and out. `look` gives its styles on the way from 0 (hidden) to 1 (shown). When `isShown`
 * changes halfway, the element turns back from where it is.
 */
export function useMotion<Target extends HTMLElement>(
  isShown: boolean,
  look: (position: number) => Look,
  { motion, delayMs, onRest }: Options,
): RefObject<Target | null> {
  const ref = useRef<Target>(null)
  const animated = useRef<AnimatedElement>(null)
  const rest = useEffectEvent((hasArrived: boolean) => hasArrived && onRest?.(isShown))

  const move = useEffectEvent(() => {
    animated.current ??= new AnimatedElement(ref.current!, look, 0)
    animated.current.moveTo(isShown ? 1 : 0, { motion, delayMs: isShown ? delayMs : 0, onEnd: rest })
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of `isShown` starts an animation
  useLayoutEffect(() => {
    move()
    return () => animated.current?.stop()
  }, [isShown])
  return ref
}
