// Measures how soon the built app's landing page shows on a slow phone, and how much of it jumps: npm run speed
// The phone is slower than this machine by a fixed factor, so nothing else should run beside it.
import { type Browser, chromium } from '@playwright/test'
import { median, sumBy } from 'es-toolkit'
import { createBackend } from '../backend/createBackend'
import { serve } from '../backend/serve'
import { findChromium } from './findChromium'

const RUNS = 5
const PROCESSOR_SLOWDOWN = 4

const NETWORK = {
  offline: false,
  /** Milliseconds from a request to the first byte of its answer. */
  latency: 150,
  /** Bytes in a second; 1.6 Mbit. */
  downloadThroughput: 200_000,
  uploadThroughput: 200_000,
}

/** Seconds until the largest text or picture is drawn. */
const PAINT_LIMIT = 2.5

/** The share of the screen that moves without being asked to, times how far it moves. */
const SHIFT_LIMIT = 0.1

/** Opens the page like somebody who has never been here, with an empty cache. */
async function visit(browser: Browser, address: string) {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
  })
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: PROCESSOR_SLOWDOWN })
  await devTools.send('Network.emulateNetworkConditions', NETWORK)
  await page.goto(address)
  await page.locator('h1', { hasText: 'Quillmar' }).waitFor()
  // What comes late may be larger than the rest, or push it away.
  await page.waitForLoadState('networkidle')
  await page.waitForTimeout(1000)
  const [paints, shifts] = await page.evaluate(() =>
    ['largest-contentful-paint', 'layout-shift'].map((type) => {
      const observer = new PerformanceObserver(() => {})
      observer.observe({ type, buffered: true })
      return observer.takeRecords().map((entry) => entry.toJSON())
    }),
  )
  await page.close()
  return { paint: paints!.at(-1).startTime / 1000, shift: sumBy(shifts!, ({ value }) => value) }
}

const site = await serve(createBackend())
const browser = await chromium.launch({ executablePath: findChromium() })
const visits = []
for (let run = 0; run < RUNS; run++) visits.push(await visit(browser, site.origin))
await browser.close()
await site.close()

const paint = median(visits.map(({ paint }) => paint))
const shift = median(visits.map(({ shift }) => shift))
console.log(`Largest contentful paint: ${paint.toFixed(2)} s (limit ${PAINT_LIMIT} s)`)
console.log(`Layout shift: ${shift.toFixed(3)} (limit ${SHIFT_LIMIT})`)
process.exitCode = paint > PAINT_LIMIT || shift > SHIFT_LIMIT ? 1 : 0
