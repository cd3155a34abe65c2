// Measures how smoothly the built app's map follows a finger with 5,000 objects in view: npm run map-speed
// Without a graphics card every frame is slow, so only the comparison with the empty map counts.
import { type Browser, chromium } from '@playwright/test'
import { median } from 'es-toolkit'
import { createBackend } from '../backend/createBackend'
import { serve } from '../backend/serve'
import { findChromium } from './findChromium'

const ROUNDS = 2
/** Of the median frame, as a multiple of the empty map's. */
const LIMIT = 1.5

/** As text, since the page knows nothing of what the compiler adds to functions. */
const MEASURE_FRAMES = `new Promise((resolve) => {
  const times = []
  requestAnimationFrame(function measure(time) {
    times.push(time)
    if (time - times[0] < 3000) requestAnimationFrame(measure)
    else resolve(times.slice(1).map((time, index) => time - times[index]))
  })
})`

/** Moves the map to and fro for three seconds, and gives how long each frame took. */
async function pan(browser: Browser, origin: string, tokens: object): Promise<number[]> {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    permissions: ['geolocation'],
    geolocation: { latitude: 51.4769, longitude: 0 },
  })
  await page.addInitScript((tokens) => {
    for (const [key, token] of Object.entries(tokens)) localStorage.setItem(`CapacitorStorage.${key}`, token)
  }, tokens)
  await page.goto(`${origin}/map?lat=51.4769&lng=0.001&z=13`)
  await page.waitForResponse(async (response) => {
    const request = response.request().postData() ?? ''
    return request.includes('MrlRealityChannelQR_Query') && response.ok()
  })
  await page.waitForTimeout(3000)
  await page.mouse.move(190, 420)
  await page.mouse.down()
  const frames = page.evaluate<number[]>(MEASURE_FRAMES)
  let isOver = false
  frames.finally(() => {
    isOver = true
  })
  for (let step = 0; !isOver; step++) {
    await page.mouse.move(190 + 120 * Math.sin(step / 15), 420 + 150 * Math.cos(step / 15))
  }
  await page.mouse.up()
  await page.close()
  return frames
}

const browser = await chromium.launch({ executablePath: findChromium() })
const measure = async (crowd: number) => {
  const backend = createBackend()
  backend.control.crowdMap(crowd)
  const site = await serve(backend)
  const frames: number[] = []
  for (let round = 0; round < ROUNDS; round++) {
    frames.push(...(await pan(browser, site.origin, backend.control.openSession('ada'))))
  }
  await site.close()
  return { usual: median(frames), worst: Math.max(...frames) }
}

const empty = await measure(0)
const full = await measure(5000)
const say = (name: string, { usual, worst }: typeof empty) =>
  console.log(`${name}: median frame ${usual.toFixed(0)} ms, worst ${worst.toFixed(0)} ms`)
say('Empty map', empty)
say('5,000 objects', full)
const ratio = full.usual / empty.usual
console.log(`Median frame: ${ratio.toFixed(2)} times that of the empty map (limit ${LIMIT})`)
console.log(`Worst frame: ${(full.worst / empty.worst).toFixed(2)} times that of the empty map`)
if (ratio > LIMIT) process.exitCode = 1
await browser.close()
