/** How the screens of the start-up replace each other. */
export const APP_TIMINGS = {
  landingPageFadeInDurationMS: 200,
  landingPageFadeOutDurationMS: 10,
  appFadeInDelayMS: 500,
  appFadeInDurationMS: 100,
  takingAWhileMS: 2000,
} as const
