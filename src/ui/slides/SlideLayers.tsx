import { type ReactElement, useEffectEvent, useLayoutEffect, useState } from 'react'
import { NO_ANIMATION } from '../motion/motion'
import { SlideLayer } from './SlideLayer'
import { SlideStage } from './SlideStage'
import type { UINavOptions } from './UINav'
import { useUINav } from './UINavContext'
import type { UINavSlideProps } from './UINavSlide'
import type { UINavSlideStack } from './useUINavSlideStack'

interface Props {
  slides: readonly ReactElement<UINavSlideProps>[]
  stack: UINavSlideStack
  options: UINavOptions
}

/** The slides of a navigator, each on its own layer. */
export function SlideLayers({ slides, stack, options }: Props) {
  const { rootRef, outletSpringRef, animationSpringConfig } = useUINav()

  const arrive = useEffectEvent((id: string, arrival: 'onOpen' | 'onHidden') =>
    slides.find(({ props }) => props.slideId === id)?.props[arrival]?.(stack),
  )
  const [stage] = useState(
    () =>
      new SlideStage({
        rootRef,
        outletSpringRef,
        onArrive: (id, arrival) => arrive(id, arrival),
        onRest: stack.clearSlideChanges,
      }),
  )
  const arrange = useEffectEvent(() =>
    stage.arrange(stack._slideStack, (isSwap) =>
      options.disableAnimations || (isSwap && options.noAnimationWhenSwapping)
        ? NO_ANIMATION
        : animationSpringConfig,
    ),
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: the layers move only when the stack changes
  useLayoutEffect(() => arrange(), [stack._slideStack])

  return slides.map((slide) => (
    <SlideLayer key={slide.props.slideId} slide={slide} stage={stage} options={options} />
  ))
}
