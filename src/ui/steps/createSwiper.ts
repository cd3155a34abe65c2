import Swiper from 'swiper'
import type { SwiperOptions } from 'swiper/types'
import styles from './slides.module.css'

/** Lets fingers and the mouse move the slides of a frame. */
export const createSwiper = (frame: HTMLElement, options: SwiperOptions): Swiper =>
  new Swiper(frame, {
    wrapperClass: styles.track,
    slideClass: styles.slide,
    // Otherwise slides of a hidden page, which have no width, could not change.
    normalizeSlideIndex: false,
    // No change event for the first slide.
    runCallbacksOnInit: false,
    ...options,
    on: {
      ...options.on,
      // Otherwise the slides would lag behind the finger by the few pixels that tell a swipe from a scroll.
      touchStart: ({ touchEventsData }) => {
        touchEventsData.allowThresholdMove = true
      },
    },
  })
