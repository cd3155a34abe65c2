import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { classNames } from '../classNames'
import { usePan } from '../gestures/usePan'
import { NAV_SPRING_CONFIG } from '../motion/springs'
import { UIFadeInOut } from '../motion/UIFadeInOut'
import type { SlideStage } from './SlideStage'
import { getTop, isInStack, type SlideStack } from './slideStack'
import { useUINav } from './UINavContext'
import type { UINavInternals } from './UINavInternalsContext'
import styles from './UINavOutlet.module.css'
import type { UINavSlideProps } from './UINavSlide'
import { useReturningFocus } from './useReturningFocus'

/** How far a finger has to push a slide to close it. Its speed doesn't count. */
const CLOSING_DISTANCE_PX = 100

interface Props {
  slide: UINavSlideProps
  stage: SlideStage
  stack: SlideStack
  options: UINavInternals['options']
  onClose: () => void
  /** The finger has let go of the slide too early. */
  onReturn: () => void
}

export function SlideLayer({ slide, stage, stack, options, onClose, onReturn }: Props) {
  const { slideId, contentShouldBeRenderedWhileClosed, gestureEnabled } = slide
  const nav = useUINav()
  const layer = useRef<HTMLDivElement>(null)
  const dimming = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const caughtAt = useRef(0)
  const isOpen = isInStack(stack, slideId)
  const isActive = getTop(stack) === slideId
  useReturningFocus(layer, isActive)

  useLayoutEffect(() => stage.add(slideId, layer.current!, dimming.current!), [stage, slideId])

  const end = useEffectEvent((distance: number) => {
    if (distance <= CLOSING_DISTANCE_PX) {
      onReturn()
      return
    }
    onClose()
    options.onSwipeBackEnd?.(slideId)
  })
  usePan(content, {
    gestureName: 'ui-nav-slide-gesture',
    direction: 'x',
    isEnabled: isActive && (gestureEnabled ?? options.enableSwipebackOnSlides ?? false),
    onStart() {
      caughtAt.current = stage.catch(slideId)
      options.onSwipeBackStart?.(slideId)
    },
    onMove: ({ deltaX }) => stage.drag(stack, caughtAt.current + deltaX),
    onEnd: ({ deltaX }) => end(deltaX),
  })

  const { enableHardwareBack, hardwareBackPriority, animationSpringConfig = NAV_SPRING_CONFIG } = options
  return (
    <div
      ref={layer}
      className={classNames(styles.slide, isOpen && styles.open)}
      inert={!isActive}
      tabIndex={-1}
    >
      <div ref={content} className={styles.content}>
        {enableHardwareBack && hardwareBackPriority && (
          <HardwareBackRegistrar isActive={isOpen} priority={hardwareBackPriority} onHardwareBack={onClose} />
        )}
        <UIFadeInOut
          isOpen={isOpen || Boolean(contentShouldBeRenderedWhileClosed)}
          springConfig={animationSpringConfig}
        >
          {slide.children(nav)}
        </UIFadeInOut>
      </div>
      <div ref={dimming} className={styles.dimming} />
    </div>
  )
}
