import { type ReactElement, useLayoutEffect, useRef } from 'react'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { classNames } from '../classNames'
import { UIFadeInOut } from '../motion/UIFadeInOut'
import type { LayerSpring } from './LayerSpring'
import { NavLayer } from './NavLayer'
import styles from './SlideLayer.module.css'
import type { SlideStage } from './SlideStage'
import { UINavSlidePosition } from './slideStack'
import type { UINavOptions } from './UINav'
import { useUINav } from './UINavContext'
import type { UINavSlideProps } from './UINavSlide'
import { useSwipeBack } from './useSwipeBack'

interface Props {
  slide: ReactElement<UINavSlideProps>
  stage: SlideStage
  options: UINavOptions
}

/** The layer of one slide, which is mounted even while the slide is closed. */
export function SlideLayer({ slide, stage, options }: Props) {
  const { slideId, contentShouldBeRenderedWhileClosed, keptWith, gestureEnabled, followsAddress } =
    slide.props
  const { enableSwipebackOnSlides = false, enableHardwareBack, hardwareBackPriority } = options
  const nav = useUINav()
  const isActive = nav.activeSlide === slideId
  const isOpen = nav.isSlideInStack(slideId)
  const isKept =
    contentShouldBeRenderedWhileClosed || (keptWith !== undefined && nav.isSlideInStack(keptWith))

  const spring = useRef<LayerSpring>(null)
  useLayoutEffect(() => stage.add(slideId, spring.current!), [stage, slideId])

  const content = useRef<HTMLDivElement>(null)
  const isEnabled = isActive && (gestureEnabled ?? enableSwipebackOnSlides)
  useSwipeBack(content, { isEnabled, stage, options })

  return (
    <NavLayer
      ref={spring}
      startsAt={UINavSlidePosition.WAITING}
      isInFront={isActive}
      isCovered={isOpen && !isActive}
      className={classNames(styles.slide, isOpen && styles.open)}
    >
      <div ref={content} className={styles.content}>
        {enableHardwareBack && hardwareBackPriority && (
          <HardwareBackRegistrar
            isActive={isActive}
            priority={hardwareBackPriority}
            onHardwareBack={() => nav.hideLastSlide()}
            followsAddress={followsAddress}
          />
        )}
        <UIFadeInOut isOpen={isOpen || isKept} springConfig={nav.animationSpringConfig}>
          {slide}
        </UIFadeInOut>
      </div>
    </NavLayer>
  )
}
