import { delay } from '../time/timeout'

/** For work that must not delay the first screen. A page that never paints, hidden or broken, is not waited for. */
export const afterFirstPaint = (): Promise<void> => {
  const firstPaint = new Promise<void>((resolve) => {
    new PerformanceObserver((entries) => {
      if (entries.getEntriesByName('first-contentful-paint').length) resolve()
    }).observe({ type: 'paint', buffered: true })
  })
  return Promise.race([firstPaint, delay(5000)])
}
