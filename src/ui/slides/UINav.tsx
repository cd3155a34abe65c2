import {
  Children,
  type ComponentType,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useCallback,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react'
import { NAV_SPRING_CONFIG, type SpringConfig } from '../motion/springs'
import type { LayerSpring } from './LayerSpring'
import { reportSlideOrder } from './reportSlideOrder'
import { SlideLayers } from './SlideLayers'
import { UINavContext, type UINavContextValue } from './UINavContext'
import { UINavSlide } from './UINavSlide'
import { UINavSlides } from './UINavSlides'
import { useUINavSlideStack } from './useUINavSlideStack'

export interface UINavOptions {
  animationSpringConfig?: SpringConfig
  /** Slides open and close without an animation. */
  disableAnimations?: boolean
  /** An open slide that is brought to the top gets there without an animation. */
  noAnimationWhenSwapping?: boolean
  /** A swipe to the right closes a slide, unless the slide says otherwise. */
  enableSwipebackOnSlides?: boolean
  /** Back presses close the top slide. Needs a priority, too. */
  enableHardwareBack?: boolean
  /** One of `HARDWARE_BACK_PRIORITIES`. */
  hardwareBackPriority?: number
  onSwipeBackStart?: (slideId: string) => void
  /** Called with the slide that the swipe has closed. */
  onSwipeBackEnd?: (slideId: string) => void
}

interface Props extends UINavOptions {
  /** One `UINavSlides` with all slides, and one `UINavOutlet` with what they open over. */
  children: ReactNode
  /** Called on every change of the stack, with the slide that is then on top. */
  onSlideChange?: (slideId: string | null) => void
}

const isElementOf =
  <Props,>(type: ComponentType<Props>) =>
  (node: ReactNode): node is ReactElement<Props> =>
    isValidElement(node) && node.type === type
const isSlides = isElementOf(UINavSlides)
const isSlide = isElementOf(UINavSlide)

const findSlides = (children: ReactNode[]) =>
  Children.toArray(children.find(isSlides)?.props.children).filter(isSlide)

/**
 * Pages that slide over each other within a page. It doesn't know the address: its owner opens and closes the slides,
 * and learns from the callbacks what has happened.
 */
export function UINav(props: Props) {
  const stack = useUINavSlideStack({ onSlideStackChanged: props.onSlideChange })
  const children = useMemo(() => Children.toArray(props.children), [props.children])
  const slides = useMemo(() => findSlides(children), [children])
  const slideIds = slides.map((slide) => slide.props.slideId)

  const knownIds = useRef(slideIds)
  const { keepOnlyValidSlides } = stack
  // biome-ignore lint/correctness/useExhaustiveDependencies: the array is new at each render, the ids in it are not
  useLayoutEffect(() => {
    if (knownIds.current === slideIds) return
    reportSlideOrder(knownIds.current, slideIds)
    knownIds.current = slideIds
    keepOnlyValidSlides(slideIds)
  }, [slideIds.join(':&&:')])

  const showSlide = useCallback(
    (slideId: string) => {
      if (knownIds.current.includes(slideId)) stack.showSlide(slideId)
    },
    [stack.showSlide],
  )

  const rootRef = useRef<HTMLDivElement>(null)
  const outletSpringRef = useRef<LayerSpring>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: nothing re-renders when the slides have stopped moving
  const nav = useMemo<UINavContextValue>(
    () => ({
      ...stack,
      showSlide,
      renderSlides: () => <SlideLayers slides={slides} options={props} stack={stack} />,
      rootRef,
      outletSpringRef,
      animationSpringConfig: props.animationSpringConfig ?? NAV_SPRING_CONFIG,
    }),
    [props, stack._slideStack],
  )
  return <UINavContext value={nav}>{children.filter((child) => !isSlides(child))}</UINavContext>
}
