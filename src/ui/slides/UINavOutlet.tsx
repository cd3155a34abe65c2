import { type ReactNode, useContext, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { AT_ONCE, type Motion } from '../motion/motion'
import { NAV_SPRING_CONFIG } from '../motion/springs'
import { SlideLayer } from './SlideLayer'
import { SlideStage } from './SlideStage'
import { getTop, isInStack } from './slideStack'
import { type UINavControls, useUINav } from './UINavContext'
import { type UINavInternals, UINavInternalsContext } from './UINavInternalsContext'
import styles from './UINavOutlet.module.css'
import { useReturningFocus } from './useReturningFocus'

interface Props {
  /** Draws what the slides cover. */
  children: (nav: UINavControls) => ReactNode
}

/** The place of a `UINav`, which has just one: its content, and the slides over it. */
export function UINavOutlet(props: Props) {
  const internals = useContext(UINavInternalsContext)
  return internals && <Outlet {...props} {...internals} />
}

function Outlet({ children, slides, stack, lastSlideChanges, operations, options }: Props & UINavInternals) {
  const nav = useUINav()
  const frame = useRef<HTMLDivElement>(null)
  const root = useRef<HTMLDivElement>(null)
  const rootDimming = useRef<HTMLDivElement>(null)
  const [stage, setStage] = useState<SlideStage>()
  const isCovered = stack.length > 0
  useReturningFocus(root, !isCovered)

  useLayoutEffect(() => {
    setStage(new SlideStage(frame.current!, root.current!, rootDimming.current!))
  }, [])

  const { animationSpringConfig: motion = NAV_SPRING_CONFIG } = options
  const run = useEffectEvent((ownMotion?: Motion) => {
    const changes = lastSlideChanges.current
    const isAtOnce =
      options.disableAnimations || (changes.activeSlideSwapped && options.noAnimationWhenSwapping)
    stage?.run({
      stack,
      changes,
      motion: ownMotion ?? (isAtOnce ? AT_ONCE : motion),
      onArrive(id) {
        const slide = slides.find(({ slideId }) => slideId === id)
        if (isInStack(stack, id)) {
          if (changes.showing.includes(id)) slide?.onOpen?.(nav)
        } else if (changes.hiding.includes(id)) slide?.onHidden?.(nav)
      },
      onEnd: operations.clearSlideChanges,
    })
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs when the stack changes, or the slides there are
  useLayoutEffect(() => run(), [stage, getTop(stack), stack.length])
  useLayoutEffect(() => stage?.dimRoot(isCovered), [stage, isCovered])

  return (
    <div ref={frame} className={styles.frame}>
      <div ref={root} className={styles.root} inert={isCovered} tabIndex={-1}>
        {children(nav)}
        <div ref={rootDimming} className={styles.dimming} />
      </div>
      {stage &&
        slides.map((slide) => (
          <SlideLayer
            key={slide.slideId}
            slide={slide}
            stage={stage}
            stack={stack}
            options={options}
            onClose={operations.hideLastSlide}
            onReturn={() => run(motion)}
          />
        ))}
    </div>
  )
}
