import { readFile } from 'node:fs/promises'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { resolve } from 'node:path'
import { debounce } from 'es-toolkit'
import { createServer as createAppServer } from 'vite'
import type { Backend } from '../backend/createBackend'
import { showError } from '../build/showError'

const BACKEND = resolve(import.meta.dirname, '../backend')

// Makes React and Relay log warnings, with the names that the code uses.
process.env.NODE_ENV = 'development'
process.env.QUILLMAR_DEBUG_BUILD = 'true'
process.env.QUILLMAR_APP_ID_PORTAL_URL = '{origin}/portal'

/** Keeps running while the backend behind it is replaced. */
const server = createServer()

/** Serves the app's files as they are, tells open pages what has changed, and loads the backend's code. */
const app = await createAppServer({
  mode: 'backend',
  appType: 'custom',
  logLevel: 'warn',
  server: { middlewareMode: true, cors: false, hmr: { server }, watch: { ignored: '**/__generated__/**' } },
  plugins: [
    {
      name: 'backend',
      hotUpdate({ file }) {
        if (file.startsWith(BACKEND) && !file.endsWith('.md')) replaceBackend()
      },
    },
  ],
})
const load = async <Module>(file: string) => (await app.ssrLoadModule(file)) as Module
const readPage = async () => app.transformIndexHtml('/', await readFile('index.html', 'utf8'))

let backend: Backend | undefined
let site: ReturnType<typeof import('../backend/serve').createSite> | undefined
let trainers: NodeJS.Timeout | undefined

async function startBackend() {
  app.environments.ssr.moduleGraph.invalidateAll()
  const { createBackend } = await load<typeof import('../backend/createBackend')>('/backend/createBackend.ts')
  const { createSite } = await load<typeof import('../backend/serve')>('/backend/serve.ts')
  const { letBrunoAnswer } = await load<typeof import('../backend/chat/letBrunoAnswer')>(
    '/backend/chat/letBrunoAnswer.ts',
  )
  const { letTrainersPlay } = await load<typeof import('../backend/raids/team-up/letTrainersPlay')>(
    '/backend/raids/team-up/letTrainersPlay.ts',
  )
  // Keeps the sessions, so that nobody has to sign in again.
  const next = createBackend(backend?.data.accounts.sessions)
  letBrunoAnswer(next)
  clearInterval(trainers)
  trainers = letTrainersPlay(next)
  backend = next
  site?.closeConnections()
  site = createSite(next, { app: 'public', readPage })
}

/** Waits a moment first, since switching branches writes many files. */
const replaceBackend = debounce(async () => {
  try {
    await startBackend()
    app.ws.send({ type: 'full-reload' })
  } catch (error) {
    // The previous backend keeps running until the new code is fixed.
    console.error((error as Error).stack)
    showError(app, error)
  }
}, 100)

server.on('request', (incoming, outgoing) =>
  app.middlewares(incoming, outgoing, () => site?.server.emit('request', incoming, outgoing)),
)
server.on('upgrade', (incoming, ...connection) => {
  const isOfApp = incoming.headers['sec-websocket-protocol']?.startsWith('vite-')
  if (!isOfApp) site?.server.emit('upgrade', incoming, ...connection)
})

await startBackend()
setInterval(() => backend?.control.remindGuests(), 10_000)

let port = Number(process.env.PORT ?? 8100)
server.on('error', (error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE') throw error
  port += 1
  server.listen(port, 'localhost')
})
server.on('listening', () => {
  console.log(`Quillmar runs at http://localhost:${(server.address() as AddressInfo).port}`)
})
server.listen(port, 'localhost')
