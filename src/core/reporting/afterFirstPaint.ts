import { delay } from '../time/timeout'

const hasPainted = () =>
  new Promise<void>((resolve) => {
    new PerformanceObserver((entries) => {
      if (entries.getEntriesByName('first-contentful-paint').length) resolve()
    }).observe({ type: 'paint', buffered: true })
  })

/** The first picture on the page appears before any code has loaded. The app then replaces it. */
const hasAppDrawn = () =>
  new Promise<void>((resolve) => {
    const picture = document.querySelector('#late-start')
    if (!picture) return resolve()
    const observer = new MutationObserver(() => {
      if (picture.isConnected) return
      observer.disconnect()
      requestAnimationFrame(() => resolve())
    })
    observer.observe(picture.parentElement!, { childList: true })
  })

/** For work that must not delay the first screen. It waits no more than 5 seconds, since some pages never paint. */
export const afterFirstPaint = (): Promise<void> =>
  Promise.race([hasPainted().then(hasAppDrawn), delay(5000)])
