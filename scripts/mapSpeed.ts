// Measures how smoothly the maps of the built app follow a finger when much is in view: npm run map-speed
// Without a graphics card every frame is slow, so only the comparison with the empty map counts.
import { chromium, type Page } from '@playwright/test'
import { mapKeys, median } from 'es-toolkit'
import { type Backend, createBackend } from '../backend/createBackend'
import { serve } from '../backend/serve'
import { findChromium } from './findChromium'

const ROUNDS = 2

/** Text instead of a function, because the compiler would add calls to helpers that the page doesn't have. */
const MEASURE_FRAMES = `new Promise((resolve) => {
  const times = []
  requestAnimationFrame(function measure(time) {
    times.push(time)
    if (time - times[0] < 3000) requestAnimationFrame(measure)
    else resolve(times.slice(1).map((time, index) => time - times[index]))
  })
})`

const awaitAnswer = (page: Page, operation: string) =>
  page.waitForResponse(async (response) => {
    const request = response.request().postData() ?? ''
    return request.includes(operation) && response.ok()
  })

/** The map on the first tab, with all of its layers on. */
const openAppMap = (zoom: number) => async (page: Page, origin: string, backend: Backend) => {
  const tokens = mapKeys(backend.control.openSession('ada'), (_, key) => `CapacitorStorage.${key}`)
  await page.addInitScript(
    (stored) => {
      for (const [key, text] of Object.entries(stored)) localStorage.setItem(key, text)
    },
    { ...tokens, ExperimentStore: JSON.stringify({ webglMap: true }) },
  )
  await page.goto(`${origin}/map?lat=51.4769&lng=0.001&z=${zoom}`)
  await awaitAnswer(page, 'MrlRealityChannelQR_Query')
}

/** The map in three dimensions. When empty, it has no ground either. */
const openGlenmoraMap = async (page: Page, origin: string, backend: Backend, isEmpty: boolean) => {
  backend.control.changePerson('ada', { featureFlags: ['glenmora_map_provider'] })
  if (isEmpty) await page.route('**/maps/ground/**', (route) => route.fulfill({ status: 404 }))
  await openAppMap(15)(page, origin, backend)
}

/** The map for people without an account, which opens at zoom 15. */
const openCommunityMap = (zoom: number) => async (page: Page, origin: string) => {
  await page.goto(`${origin}/public/community-ambassador-map`)
  for (let step = 15; step > zoom; step--) {
    const answer = awaitAnswer(page, 'CommunityAmbassadorMap_page_Query')
    await page.getByRole('button', { name: 'Zoom out' }).click()
    await answer
  }
}

/** Drags the map back and forth for three seconds, and returns how long each frame took. */
async function pan(page: Page): Promise<number[]> {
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
  return frames
}

interface View {
  name: string
  /** How many objects a phone shows at zoom 13. There are only as many parks as the made-up land has. */
  crowd: number
  open(page: Page, origin: string, backend: Backend, isEmpty: boolean): Promise<void>
  /** The highest allowed median time of a frame, as a multiple of the empty map's. */
  limit: number
}

/** Two views of most maps: one zoomed out, and one near enough to show icons or markers. */
const VIEWS: View[] = [
  { name: '5,000 dots', crowd: 5000, open: openAppMap(13), limit: 1.5 },
  { name: '125 icons and markers', crowd: 2000, open: openAppMap(15), limit: 1.5 },
  { name: 'The town in three dimensions', crowd: 0, open: openGlenmoraMap, limit: 1.3 },
  { name: '1,000 dots of communities', crowd: 3200, open: openCommunityMap(12), limit: 2 },
  { name: '1,000 markers of communities', crowd: 3200, open: openCommunityMap(13), limit: 2 },
]

const browser = await chromium.launch({ executablePath: findChromium() })
const measure = async ({ open, crowd }: View, isEmpty: boolean) => {
  const backend = createBackend()
  backend.control.crowdMap(isEmpty ? 0 : crowd)
  const site = await serve(backend)
  const frames: number[] = []
  for (let round = 0; round < ROUNDS; round++) {
    const page = await browser.newPage({
      viewport: { width: 390, height: 844 },
      permissions: ['geolocation'],
      geolocation: { latitude: 51.4769, longitude: 0 },
    })
    await open(page, site.origin, backend, isEmpty)
    frames.push(...(await pan(page)))
    await page.close()
  }
  await site.close()
  return { usual: median(frames), worst: Math.max(...frames) }
}

for (const view of VIEWS) {
  const empty = await measure(view, true)
  const full = await measure(view, false)
  const say = (name: string, { usual, worst }: typeof empty) =>
    console.log(`${name}: median frame ${usual.toFixed(0)} ms, worst ${worst.toFixed(0)} ms`)
  say('Empty map', empty)
  say(view.name, full)
  const ratio = full.usual / empty.usual
  console.log(`Median frame: ${ratio.toFixed(2)} times that of the empty map (limit ${view.limit})`)
  console.log(`Worst frame: ${(full.worst / empty.worst).toFixed(2)} times that of the empty map`)
  if (ratio > view.limit) process.exitCode = 1
}
await browser.close()
