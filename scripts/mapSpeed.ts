// Measures how smoothly the built app's map follows a finger with much in view, all of its layers on: npm run map-speed
// Without a graphics card every frame is slow, so only the comparison with the empty map counts.
import { type Browser, chromium } from '@playwright/test'
import { mapKeys, median } from 'es-toolkit'
import { createBackend } from '../backend/createBackend'
import { serve } from '../backend/serve'
import { findChromium } from './findChromium'

const ROUNDS = 2
/** The limit for the median time of a frame, as a multiple of the empty map's. */
const LIMIT = 1.5

/** A text instead of a function: the compiler would add calls to helpers that the page doesn't have. */
const MEASURE_FRAMES = `new Promise((resolve) => {
  const times = []
  requestAnimationFrame(function measure(time) {
    times.push(time)
    if (time - times[0] < 3000) requestAnimationFrame(measure)
    else resolve(times.slice(1).map((time, index) => time - times[index]))
  })
})`

/** Drags the map to and fro for three seconds, and returns how long each frame took. */
async function pan(browser: Browser, origin: string, stored: object, zoom: number): Promise<number[]> {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    permissions: ['geolocation'],
    geolocation: { latitude: 51.4769, longitude: 0 },
  })
  await page.addInitScript((stored) => {
    for (const [key, text] of Object.entries(stored)) localStorage.setItem(key, text)
  }, stored)
  await page.goto(`${origin}/map?lat=51.4769&lng=0.001&z=${zoom}`)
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
const measure = async (crowd: number, zoom: number) => {
  const backend = createBackend()
  backend.control.crowdMap(crowd)
  const site = await serve(backend)
  const frames: number[] = []
  for (let round = 0; round < ROUNDS; round++) {
    const tokens = mapKeys(backend.control.openSession('ada'), (_, key) => `CapacitorStorage.${key}`)
    const stored = { ...tokens, ExperimentStore: JSON.stringify({ webglMap: true }) }
    frames.push(...(await pan(browser, site.origin, stored, zoom)))
  }
  await site.close()
  return { usual: median(frames), worst: Math.max(...frames) }
}

/**
 * One view is zoomed out, and one is so near that the map draws icons and markers. `crowd` is the number of objects
 * that a phone shows at zoom 13.
 */
const VIEWS = [
  { name: '5,000 dots', crowd: 5000, zoom: 13 },
  { name: '125 icons and markers', crowd: 2000, zoom: 15 },
]
for (const { name, crowd, zoom } of VIEWS) {
  const empty = await measure(0, zoom)
  const full = await measure(crowd, zoom)
  const say = (name: string, { usual, worst }: typeof empty) =>
    console.log(`${name}: median frame ${usual.toFixed(0)} ms, worst ${worst.toFixed(0)} ms`)
  say('Empty map', empty)
  say(name, full)
  const ratio = full.usual / empty.usual
  console.log(`Median frame: ${ratio.toFixed(2)} times that of the empty map (limit ${LIMIT})`)
  console.log(`Worst frame: ${(full.worst / empty.worst).toFixed(2)} times that of the empty map`)
  if (ratio > LIMIT) process.exitCode = 1
}
await browser.close()
