import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { build, createServer } from 'vite'
import type { Backend } from '../backend/createBackend'
import type { Site } from '../backend/serve'
import { LiveReload } from '../backend/site/LiveReload'

const PORT = Number(process.env.PORT ?? 8100)
const BACKEND = resolve(import.meta.dirname, '../backend')

/** A folder of its own, since tests and releases build into `dist`. */
const app = mkdtempSync(join(tmpdir(), 'quillmar-start-'))
process.on('exit', () => rmSync(app, { recursive: true }))
process.on('SIGINT', () => process.exit())
process.on('SIGTERM', () => process.exit())

/** Loads the backend's code again after each change, and watches all that is served. */
const loader = await createServer({
  root: BACKEND,
  configFile: false,
  appType: 'custom',
  // It shares some rules with the app.
  resolve: { alias: { '@': resolve(import.meta.dirname, '../src') } },
  logLevel: 'silent',
  server: { middlewareMode: true, ws: false, watch: { ignored: '**/__generated__/**' } },
})
loader.watcher.add(['src', 'public'])
const load = async <Module>(file: string) => (await loader.ssrLoadModule(file)) as Module

const liveReload = new LiveReload()
let site: Site | undefined
let backend: Backend | undefined
let trainers: NodeJS.Timeout | undefined
let hasNewBackend = true
loader.watcher.on('all', (_, file) => {
  if (file.startsWith(BACKEND)) hasNewBackend = true
})

setInterval(() => backend?.control.remindGuests(), 10_000)

async function startBackend() {
  loader.moduleGraph.invalidateAll()
  const { createBackend } = await load<typeof import('../backend/createBackend')>('/createBackend.ts')
  const { serve } = await load<typeof import('../backend/serve')>('/serve.ts')
  const { letBrunoAnswer } =
    await load<typeof import('../backend/chat/letBrunoAnswer')>('/chat/letBrunoAnswer.ts')
  const { letTrainersPlay } = await load<typeof import('../backend/raids/team-up/letTrainersPlay')>(
    '/raids/team-up/letTrainersPlay.ts',
  )
  // Keeps the sessions, so that nobody has to sign in again.
  const next = createBackend(backend?.data.accounts.sessions)
  letBrunoAnswer(next)
  clearInterval(trainers)
  trainers = letTrainersPlay(next)
  backend = next
  const open = (port: number): Promise<Site> =>
    serve(next, { app, port, pageScript: liveReload }).catch((error) => {
      if (error.code !== 'EADDRINUSE') throw error
      return open(port + 1)
    })
  await site?.close()
  const formerOrigin = site?.origin
  site = await open(PORT)
  if (site.origin !== formerOrigin) console.log(`Quillmar runs at ${site.origin}`)
}

async function showBuild() {
  if (!hasNewBackend) return liveReload.reload()
  hasNewBackend = false
  // After an error in the new code, the former backend goes on until it is fixed.
  await startBackend().catch((error) => console.error(error.stack))
}

// In this mode React and Relay log warnings, with the names that the code uses.
process.env.NODE_ENV = 'development'
process.env.QUILLMAR_DEBUG_BUILD = 'true'
process.env.QUILLMAR_APP_ID_PORTAL_URL = '{origin}/portal'
console.log('Building the app …')
let hasFailed = false
for (;;) {
  // What changes during a build is in the next one.
  const change = once(loader.watcher, 'all')
  try {
    // Files of earlier builds stay, for pages that still load them.
    await build({
      mode: 'backend',
      logLevel: 'warn',
      build: { outDir: app, emptyOutDir: false, minify: false },
    })
    if (hasFailed) console.log('The build works again.')
    hasFailed = false
    await showBuild()
  } catch (error) {
    hasFailed = true
    console.error((error as Error).message)
  }
  await change
  // A change of branches writes many files.
  await setTimeout(100)
}
