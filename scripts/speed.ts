// Measures how soon the built app shows its first page on a slow phone, and how much of it jumps: npm run speed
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

/**
 * The first pages that people see, each with its heading and the limit for its largest contentful paint in seconds. The
 * first tab opens as a list, since no event tells when a map is drawn.
 */
const FIRST_PAGES = [
  { name: 'Landing page', path: '/', heading: 'Quillmar', limit: 2.5 },
  { name: 'First tab', path: '/activity-center', heading: 'Morletta', limit: 4, person: 'ada' },
]

/** The limit for layout shifts: the part of the screen that moves, times how far it moves. */
const SHIFT_LIMIT = 0.1

const backend = createBackend()

/** Opens the page with an empty cache. */
async function visit(
  browser: Browser,
  origin: string,
  { path, heading, person }: (typeof FIRST_PAGES)[number],
) {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    permissions: ['geolocation'],
    geolocation: { latitude: 51.5, longitude: -0.1 },
  })
  const tokens = person ? Object.entries(backend.control.openSession(person)) : []
  await page.addInitScript((tokens) => {
    for (const [key, token] of tokens) localStorage.setItem(`CapacitorStorage.${key}`, token)
  }, tokens)
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: PROCESSOR_SLOWDOWN })
  await devTools.send('Network.emulateNetworkConditions', NETWORK)
  await page.goto(origin + path)
  await page.locator('h1', { hasText: heading }).waitFor()
  // Waits for late content, which may be the largest or move the rest.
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

const site = await serve(backend)
const browser = await chromium.launch({ executablePath: findChromium() })
for (const firstPage of FIRST_PAGES) {
  const visits = []
  for (let run = 0; run < RUNS; run++) visits.push(await visit(browser, site.origin, firstPage))
  const paint = median(visits.map(({ paint }) => paint))
  const shift = median(visits.map(({ shift }) => shift))
  const { name, limit } = firstPage
  console.log(`${name}: largest contentful paint ${paint.toFixed(2)} s (limit ${limit} s)`)
  console.log(`${name}: layout shift ${shift.toFixed(3)} (limit ${SHIFT_LIMIT})`)
  if (paint > limit || shift > SHIFT_LIMIT) process.exitCode = 1
}
await browser.close()
await site.close()
