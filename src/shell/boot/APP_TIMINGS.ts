/** How the logged-out and the signed-in screens take each other's place. */
export const APP_TIMINGS = {
  landingPageFadeInDurationMS: 200,
  landingPageFadeOutDurationMS: 10,
  appFadeInDelayMS: 500,
  appFadeInDurationMS: 100,
} as const
