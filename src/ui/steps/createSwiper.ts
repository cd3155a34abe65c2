import Swiper from 'swiper'
import type { SwiperOptions } from 'swiper/types'
import styles from './slides.module.css'

/** Lets fingers and the mouse move the slides of a frame. */
export const createSwiper = (frame: HTMLElement, options: SwiperOptions): Swiper =>
  new Swiper(frame, {
    wrapperClass: styles.track,
    slideClass: styles.slide,
    // Else slides that are hidden with their page, and so have no width, could not change.
    normalizeSlideIndex: false,
    // The first slide is no change.
    runCallbacksOnInit: false,
    ...options,
    on: {
      ...options.on,
      // Else the slides would lag behind the finger by the few pixels that tell a swipe from a scroll.
      touchStart: ({ touchEventsData }) => {
        touchEventsData.allowThresholdMove = true
      },
    },
  })
