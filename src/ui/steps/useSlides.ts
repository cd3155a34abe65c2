import { clamp } from 'es-toolkit'
import {
  type CSSProperties,
  type RefObject,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import type Swiper from 'swiper'
import type { SwiperOptions } from 'swiper/types'
import { logError } from '@/core/reporting/logError'
import { getDuration, prefersReducedMotion } from '../motion/motion'

export interface SlideOptions extends Omit<SwiperOptions, 'autoplay'> {
  slidesPerView?: number
  spaceBetween?: number
  /** The next slide comes by itself after this time, until the person chooses one. */
  advanceAfterMs?: number
}

interface Listeners {
  /** Called when a change to another slide begins. */
  onChange?: (index: number) => void
  /** Called when the new slide has come to rest. */
  onArrive?: () => void
}

interface Slides {
  frame: RefObject<HTMLDivElement | null>
  trackStyle: CSSProperties
  /** The current slide. While the slides move, it is the new one. */
  activeIndex: number
  slideTo: (index: number) => void
  slideBy: (steps: number) => void
}

/**
 * Shows one of several slides in a row, styled with `slides.module.css`. Swiper moves them. Until its code has loaded,
 * or if that fails, slides change without an animation.
 */
export function useSlides(options: SlideOptions, { onChange, onArrive }: Listeners): Slides {
  const { initialSlide = 0, speed = 0, slidesPerView = 1, spaceBetween = 0, advanceAfterMs } = options
  const frame = useRef<HTMLDivElement>(null)
  const swiper = useRef<Swiper>(null)
  const position = useRef(initialSlide)
  const [activeIndex, setActiveIndex] = useState(initialSlide)

  const change = useEffectEvent((index: number) => {
    position.current = index
    setActiveIndex(index)
    onChange?.(index)
  })
  /** Once somebody has chosen a slide, it no longer changes by itself. */
  const hasChosen = useRef(false)
  const stay = () => {
    hasChosen.current = true
  }
  const countSlides = () => frame.current!.firstElementChild!.childElementCount
  const arrive = useEffectEvent(() => onArrive?.())
  const start = useEffectEvent(({ createSwiper }: typeof import('./createSwiper')) => {
    const created = createSwiper(frame.current!, {
      ...options,
      // The style sheet gives them their width, and the gaps.
      slidesPerView: 'auto',
      spaceBetween: 0,
      initialSlide: position.current,
      speed: getDuration({ durationMs: speed }),
    })
    created.on('sliderFirstMove', stay)
    created.on('slideChange', () => {
      // Swiper reports a swipe beyond the last slide as a change to one that doesn't exist.
      const index = Math.min(created.activeIndex, countSlides() - 1)
      if (index !== position.current) change(index)
    })
    created.on('slideChangeTransitionEnd', arrive)
    return created
  })

  useEffect(() => {
    let isGone = false
    // Not with `loadWithRetry`, which may reload the page: what people have typed in a step would be lost.
    import('./createSwiper')
      .then((module) => {
        if (!isGone) swiper.current = start(module)
      })
      .catch((error) => logError('load', 'useSlides', 'useSlides', error))
    return () => {
      isGone = true
      swiper.current?.destroy(true, false)
      swiper.current = null
    }
  }, [])

  useLayoutEffect(() => {
    if (swiper.current && swiper.current.slides.length !== countSlides()) swiper.current.update()
  })

  const show = (wanted: number) => {
    // The slides may be gone when a response arrives that asks for the next one.
    if (!frame.current) return
    const index = clamp(wanted, 0, countSlides() - 1)
    if (index === position.current) return
    if (swiper.current) {
      swiper.current.slideTo(index)
    } else {
      change(index)
      arrive()
    }
  }

  const slideTo = (index: number) => {
    stay()
    show(index)
  }

  const advance = useEffectEvent(() => {
    const { clientWidth } = frame.current!
    // Nobody sees it on a hidden page, and below a dialog it would only distract.
    if (hasChosen.current || !clientWidth || frame.current!.closest('[inert]')) return
    show((position.current + 1) % countSlides())
  })
  useEffect(() => {
    // With reduced motion, slides never change by themselves.
    if (!advanceAfterMs || prefersReducedMotion()) return
    const timer = setInterval(advance, advanceAfterMs)
    return () => clearInterval(timer)
  }, [advanceAfterMs])

  return {
    frame,
    activeIndex,
    trackStyle: {
      '--index': activeIndex,
      '--per-view': slidesPerView,
      '--gap': `${spaceBetween}px`,
    } as CSSProperties,
    slideTo,
    slideBy: (steps) => slideTo(position.current + steps),
  }
}
