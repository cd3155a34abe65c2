import {
  Children,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useEffect,
  useMemo,
  useRef,
} from 'react'
import type { SpringConfig } from '../motion/springs'
import { createControls, UINavContext } from './UINavContext'
import { UINavInternalsContext } from './UINavInternalsContext'
import { UINavSlide, type UINavSlideProps } from './UINavSlide'
import { UINavSlides } from './UINavSlides'
import { useUINavSlideStack } from './useUINavSlideStack'

export interface UINavProps {
  /** One `UINavSlides` with the slides, and the content, with a `UINavOutlet` in it. */
  children: ReactNode
  /** Told the top slide, or null, whenever the stack is written. */
  onSlideChange?: (activeSlide: string | null) => void
  animationSpringConfig?: SpringConfig
  disableAnimations?: boolean
  /** Brings an open slide to the top at once. */
  noAnimationWhenSwapping?: boolean
  enableSwipebackOnSlides?: boolean
  /** Back presses close the top slide. Needs a priority. */
  enableHardwareBack?: boolean
  /** One of `HARDWARE_BACK_PRIORITIES`. */
  hardwareBackPriority?: number
  onSwipeBackStart?: (slideId: string) => void
  /** A finger has pushed the slide away. */
  onSwipeBackEnd?: (slideId: string) => void
}

const isSlides = (child: ReactNode): child is ReactElement<{ children?: ReactNode }> =>
  isValidElement(child) && child.type === UINavSlides

const isSlide = (child: ReactNode): child is ReactElement<UINavSlideProps> =>
  isValidElement(child) && child.type === UINavSlide

/**
 * Slides over a page: each comes in from the right and covers what was there, which waits as it is. Owners open and
 * close them by `useUINav`, or by the controls that every slide is given.
 */
export function UINav({ children, onSlideChange, ...options }: UINavProps) {
  const { stack, lastSlideChanges, operations } = useUINavSlideStack({ onSlideStackChanged: onSlideChange })
  const parts = Children.toArray(children)
  const slides = Children.toArray(parts.find(isSlides)?.props.children)
    .filter(isSlide)
    .map(({ props }) => props)

  const ids = slides.map(({ slideId }) => slideId)
  const knownIds = useRef(ids)
  knownIds.current = ids
  const idsKey = ids.join(':&&:')
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key stands for the ids
  useEffect(() => operations.keepOnlyValidSlides(knownIds.current), [idsKey, operations])

  const controls = useMemo(
    () =>
      createControls(stack, {
        ...operations,
        showSlide(id) {
          if (knownIds.current.includes(id)) operations.showSlide(id)
        },
      }),
    [stack, operations],
  )

  return (
    <UINavContext value={controls}>
      <UINavInternalsContext value={{ slides, stack, lastSlideChanges, operations, options }}>
        {parts.filter((part) => !isSlides(part))}
      </UINavInternalsContext>
    </UINavContext>
  )
}
