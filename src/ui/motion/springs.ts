export interface SpringConfig {
  tension: number
  friction: number
  /** Stops at the target instead of swinging past it. */
  clamp?: boolean
}

export const DEFAULT_SPRING_CONFIG: SpringConfig = { tension: 170, friction: 26 }

/** Dialogs and drawers. */
export const MODAL_SPRING_CONFIG: SpringConfig = { tension: 350, friction: 38, clamp: true }

/** Slides that follow each other. */
export const NAV_SPRING_CONFIG: SpringConfig = { tension: 450, friction: 38, clamp: true }

/** Slides over a whole page, and the cover over the page beneath. */
export const PAGE_NAV_SPRING_CONFIG: SpringConfig = { tension: 450, friction: 38, clamp: true }
export const PAGE_FADE_SPRING_CONFIG: SpringConfig = { tension: 430, friction: 38, clamp: true }

/** A slide waits this long before it draws its content, and so does the spinner that stands in for it. */
export const TRANSITION_DELAY_MS = 300
