// Measures how soon the built app shows something on a slow phone, and how much of it jumps:
//
//     npm run speed                  this code
//     npm run speed -- HEAD~3        compared with another commit, visiting each in turn
//     npm run speed -- Map           only the scenes whose names begin like this
//
// The phone is slower than this machine by a fixed factor, so nothing else should be running. Times from different runs
// can hardly be compared.
import { type Browser, type CDPSession, chromium, type Page } from '@playwright/test'
import { mapValues, median, partition, retry } from 'es-toolkit'
import { createBackend } from '../backend/createBackend'
import { serve } from '../backend/serve'
import type { HostGame } from '../backend/simulated/game/hostGames'
import { buildCommit } from './buildCommit'
import { findChromium } from './findChromium'

const ROUNDS = 5
const PROCESSOR_SLOWDOWN = 4

const NETWORK = {
  offline: false,
  /** Milliseconds from a request to the first byte of the response. */
  latency: 150,
  /** Bytes per second; 1.6 Mbit. */
  downloadThroughput: 200_000,
  uploadThroughput: 200_000,
}

/** How much of the screen may move, multiplied by how far it moves. */
const SHIFT_LIMIT = 0.1

/** How long people look at the first page before they tap something, and at the others. */
const FIRST_REST_MS = 10_000
const REST_MS = 3000

interface Scene {
  name: string
  path: string
  person?: string
  /** Simulates this game around the page. */
  game?: HostGame
  /** The files are in the cache, and the device remembers what it has seen. */
  isSecondVisit?: boolean
  /** What people wait for, as selectors. */
  sights: Record<string, string>
  /** How late the last sight may appear, in seconds. */
  limit: number
  /** What the person then taps, one after the other. */
  taps?: readonly Tap[]
}

interface Tap {
  name: string
  /** Playwright's selector for what is tapped. */
  target: string
  /** The text that people wait for. */
  sight: string
  /** How late it may appear, in seconds. */
  limit: number
  /** Opens over its page, and has to be closed before the next tap. */
  isOver?: boolean
}

const LIST = { title: 'h1', cards: '[data-test-id$="_SectionHeader"]' }

const TAPS: Tap[] = [
  { name: 'a meetup', target: 'text="Harbour walk"', sight: 'Interested', limit: 0.55, isOver: true },
  { name: 'Notifications', target: 'a[href^="/notifications"]', sight: 'Accept', limit: 0.6 },
  { name: 'Messages', target: 'a[href^="/messages"]', sight: 'After work', limit: 0.6 },
  { name: 'a chat', target: 'text="After work"', sight: 'How early is early?', limit: 0.95, isOver: true },
  { name: 'Groups', target: 'a[href^="/clubs"]', sight: 'General', limit: 0.75 },
  {
    name: 'a channel',
    target: 'text="General"',
    sight: 'Me! Ginger or chocolate?',
    limit: 0.8,
    isOver: true,
  },
  { name: 'Profile', target: 'a[href^="/user"]', sight: 'Add Friends', limit: 0.5 },
  {
    name: 'Settings',
    target: 'button[aria-label="Settings"]',
    sight: 'Edit Profile',
    limit: 0.5,
    isOver: true,
  },
]

const SCENES: Scene[] = [
  { name: 'Landing page', path: '/', sights: { words: 'header' }, limit: 0.5 },
  { name: 'Landing page in German', path: '/?language=de', sights: { words: 'header' }, limit: 0.5 },
  {
    name: 'Link to a meetup',
    path: '/public/meetup-without-location/harbour-walk',
    sights: { name: 'h1', time: 'section' },
    limit: 2,
  },
  { name: 'List', path: '/activity-center', person: 'ada', sights: LIST, limit: 3 },
  {
    name: 'List again',
    path: '/activity-center',
    person: 'ada',
    isSecondVisit: true,
    sights: LIST,
    limit: 2,
  },
  {
    name: 'List in a game',
    path: '/activity-center',
    person: 'ada',
    game: 'MRL',
    sights: LIST,
    limit: 3.4,
  },
  { name: 'Taps', path: '/activity-center', person: 'ada', sights: LIST, limit: 3, taps: TAPS },
  {
    name: 'Map',
    path: '/map',
    person: 'ada',
    sights: { title: 'h1', marker: 'button[aria-label$="Gym"]' },
    limit: 5.2,
  },
]

/** Runs in the page: notes when each sight first becomes visible, in seconds since the visit began. */
function watch(sights: Record<string, string>) {
  const seen: Record<string, number> = {}
  const look = () => {
    for (const [name, selector] of Object.entries(sights)) {
      const isSeen = Array.from(document.querySelectorAll(selector)).some((element) =>
        element.checkVisibility({ opacityProperty: true, visibilityProperty: true }),
      )
      if (isSeen) seen[name] ??= performance.now() / 1000
    }
    if (Object.keys(seen).length < Object.keys(sights).length) requestAnimationFrame(look)
  }
  look()
  Object.assign(window, { seen })
}

/** Runs in the page: notes how many seconds after the next touch a text becomes visible. */
function watchTap(text: string) {
  const isSeen = () => {
    const { ORDERED_NODE_SNAPSHOT_TYPE } = XPathResult
    const found = document.evaluate(`//*[text()="${text}"]`, document, null, ORDERED_NODE_SNAPSHOT_TYPE)
    return Array.from({ length: found.snapshotLength }, (_, index) => found.snapshotItem(index) as Element)
      .filter((element) => element.checkVisibility({ opacityProperty: true, visibilityProperty: true }))
      .map((element) => element.getBoundingClientRect())
      .some(
        ({ left, right, top, bottom }) =>
          left >= 0 && right > left && right <= innerWidth && bottom > 0 && top < innerHeight,
      )
  }
  if (isSeen()) throw new Error(`"${text}" is there before the tap`)
  const seenAfter = new Promise((resolve, reject) => {
    setTimeout(() => reject(new Error(`"${text}" has not appeared`)), 20_000)
    const start = ({ timeStamp }: Event) => {
      const look = () =>
        isSeen() ? resolve((performance.now() - timeStamp) / 1000) : requestAnimationFrame(look)
      look()
    }
    addEventListener('pointerdown', start, { once: true, capture: true })
  })
  Object.assign(window, { seenAfter })
}

/** Returns how many seconds pass between the touch and the moment when people see what they are waiting for. */
async function measureTap(page: Page, { target, sight, isOver }: Tap) {
  await page.waitForTimeout(REST_MS)
  const place = await page.locator(target).filter({ visible: true }).last().boundingBox()
  await page.evaluate(watchTap, sight)
  await page.touchscreen.tap(place!.x + place!.width / 2, place!.y + place!.height / 2)
  const seconds: number = await page.evaluate(() => Reflect.get(window, 'seenAfter'))
  if (isOver) {
    await page.waitForTimeout(REST_MS)
    await page.goBack()
  }
  return seconds
}

const wanted = process.argv.slice(2)
const [names, commits] = partition(wanted, (word) => SCENES.some(({ name }) => name.startsWith(word)))

const builds = await Promise.all(
  [undefined, ...commits].map(async (commit) => {
    const backend = createBackend()
    const site = await serve(backend, { app: commit && buildCommit(commit), isCompressed: true })
    return { name: commit ?? 'this code', backend, site }
  }),
)

/** Answers the request for the simulator's script without using the network, since no real game loads it. */
async function answerSimulator(devTools: CDPSession, origin: string) {
  const script = await (await fetch(`${origin}/simulated.js`)).arrayBuffer()
  const body = Buffer.from(script).toString('base64')
  devTools.on('Fetch.requestPaused', ({ requestId }) =>
    devTools.send('Fetch.fulfillRequest', { requestId, responseCode: 200, body }),
  )
  await devTools.send('Fetch.enable', { patterns: [{ urlPattern: '*/simulated.js' }] })
}

async function visit(
  browser: Browser,
  { backend, site }: (typeof builds)[number],
  scene: Scene,
  isSlow = true,
) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    permissions: ['geolocation'],
    geolocation: { latitude: 51.4769, longitude: 0 },
  })
  if (scene.game) await context.addCookies([{ name: 'simulated', value: scene.game, url: site.origin }])
  const tokens = scene.person ? Object.entries(backend.control.openSession(scene.person)) : []
  await context.addInitScript((tokens) => {
    for (const [key, token] of tokens) localStorage.setItem(`CapacitorStorage.${key}`, token)
  }, tokens)
  // The compiled code of `watch` calls this.
  await context.addInitScript('globalThis.__name = (named) => named')
  await context.addInitScript(watch, scene.sights)

  const open = async (isSlow: boolean) => {
    const page = await context.newPage()
    const devTools = await context.newCDPSession(page)
    if (isSlow) {
      await devTools.send('Emulation.setCPUThrottlingRate', { rate: PROCESSOR_SLOWDOWN })
      await devTools.send('Network.emulateNetworkConditions', NETWORK)
    }
    if (scene.game) await answerSimulator(devTools, site.origin)
    await page.goto(site.origin + scene.path)
    // Playwright's own ways of waiting load a script into the page, which costs the slow processor 100 ms.
    const expression = 'Object.keys(window.seen ?? {}).length'
    const count = Object.keys(scene.sights).length
    const look = async () => {
      const { result } = await devTools.send('Runtime.evaluate', { expression })
      if (result.value !== count) throw new Error(`${scene.name}: not everything has appeared after a minute`)
    }
    await retry(look, { retries: 300, delay: 200 })
    // Late content may still move the rest.
    await page.waitForTimeout(1500)
    return page
  }

  if (scene.isSecondVisit) await (await open(false)).close()
  const page = await open(isSlow)
  const measured = await page.evaluate(() => {
    const observer = new PerformanceObserver(() => {})
    observer.observe({ type: 'layout-shift', buffered: true })
    const shifts = observer.takeRecords().map((entry) => entry.toJSON().value as number)
    const seen: Record<string, number> = Reflect.get(window, 'seen')
    return { ...seen, shift: shifts.reduce((sum, shift) => sum + shift, 0) } as Record<string, number>
  })
  if (scene.taps) await page.waitForTimeout(FIRST_REST_MS)
  for (const tap of scene.taps ?? []) measured[tap.name] = await measureTap(page, tap)
  await context.close()
  return measured
}

const browser = await chromium.launch({
  executablePath: findChromium(),
  // While the developer tools are connected, the browser notes which line has sent each request. It would parse whole
  // scripts again for that, which no phone does.
  args: ['--js-flags=--no-enable-lazy-source-positions'],
})
for (const scene of SCENES) {
  if (names.length && !names.some((name) => scene.name.startsWith(name))) continue
  const visits = new Map(builds.map((build) => [build, [] as Record<string, number>[]]))
  // The first visit is slower, because the backend prepares its files.
  for (const build of builds) await visit(browser, build, scene, false)
  for (let round = 0; round < ROUNDS; round++) {
    for (const [build, results] of visits) results.push(await visit(browser, build, scene))
  }
  for (const [build, results] of visits) {
    const medians = mapValues(results[0]!, (_, name) => median(results.map((result) => result[name]!)))
    const { shift = 0, ...seconds } = medians
    const times = Object.entries(seconds).map(([name, time]) => `${name} ${time.toFixed(2)} s`)
    console.log(`${scene.name}, ${build.name}: ${times.join(', ')}, shift ${shift.toFixed(3)}`)
    if (build !== builds[0]) continue
    const getLimit = (name: string) => scene.taps?.find((tap) => tap.name === name)?.limit ?? scene.limit
    const failures = [
      ...Object.keys(seconds).flatMap((name) =>
        seconds[name]! > getLimit(name) ? `${getLimit(name)} s for ${name}` : [],
      ),
      ...(shift > SHIFT_LIMIT ? [`${SHIFT_LIMIT} for the shift`] : []),
    ]
    if (failures.length) process.exitCode = 1
    for (const failure of failures) console.log(`  The limit is ${failure}`)
  }
}
await browser.close()
for (const { site } of builds) await site.close()
process.exit()
