import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { build, type Rolldown } from 'vite'
import { createBackend } from '../backend/createBackend'
import { type Site, serve } from '../backend/serve'
import { LiveReload } from '../backend/site/LiveReload'

const PORT = Number(process.env.PORT ?? 8100)

/** Not `dist`, which tests and releases build into. */
const app = mkdtempSync(join(tmpdir(), 'quillmar-start-'))
process.on('exit', () => rmSync(app, { recursive: true }))
process.on('SIGINT', () => process.exit())
process.on('SIGTERM', () => process.exit())

const backend = createBackend()
const liveReload = new LiveReload()
let site: Site | undefined

/** Takes the next port where one is busy, so that open pages find the server again after a restart. */
const open = (port: number): Promise<Site> =>
  serve(backend, { app, port, liveReload }).catch((error) => {
    if (error.code !== 'EADDRINUSE') throw error
    return open(port + 1)
  })

async function showBuild() {
  if (site) return liveReload.reload()
  site = await open(PORT)
  console.log(`Quillmar runs at ${site.origin}`)
}

// React and Relay then say what they find wrong, by the names that the code uses.
process.env.NODE_ENV = 'development'
process.env.QUILLMAR_DEBUG_BUILD = 'true'
const watcher = await build({
  mode: 'backend',
  logLevel: 'warn',
  // Files of earlier builds stay, for pages that still load them.
  build: { outDir: app, emptyOutDir: false, minify: false, watch: {} },
  plugins: [
    {
      name: 'watch-public-files',
      buildStart() {
        this.addWatchFile('public')
      },
    },
  ],
})
;(watcher as Rolldown.RolldownWatcher).on('event', (event) => {
  if (event.code === 'BUNDLE_END') return showBuild()
})
