import { resolve } from 'node:path'
import { build, type Plugin, type Rolldown } from 'vite'
import { workerLicenses } from './licenseNotice.ts'

const source = resolve(import.meta.dirname, '../src')

const FILES = {
  library: 'map/engine/glenmora/library.ts',
  'tile-worker': 'glenmora-maps/tile-worker/tileWorker.ts',
}

/** Leaves out `three`, which the page has already: a second copy couldn't draw into the same scene. */
async function bundle(name: string, input: string, mode: string): Promise<string> {
  const result = await build({
    configFile: false,
    mode,
    // The only setting that the library gets.
    envPrefix: 'QUILLMAR_APP_MAPTILE_SIGNING_KEY',
    publicDir: false,
    logLevel: 'warn',
    resolve: { alias: { '@': source } },
    plugins: [workerLicenses()],
    build: {
      write: false,
      lib: { entry: resolve(source, input), formats: ['iife'], name: 'GlenmoraMaps', fileName: name },
      rolldownOptions: { external: ['three'], output: { globals: { three: 'THREE' } } },
    },
  })
  const [output] = [result].flat() as Rolldown.RolldownOutput[]
  return output!.output[0].code
}

/** Builds the 3D map for other sites: one script for their pages and one for its workers. */
export const mapLibrary = (mode: string): Plugin[] => {
  let scripts: { name: string; code: string }[] = []
  return [
    {
      name: 'map-library',
      apply: 'build',
      async buildStart() {
        scripts = await Promise.all(
          Object.entries(FILES).map(async ([name, input]) => ({
            name,
            code: await bundle(name, input, mode),
          })),
        )
      },
      generateBundle() {
        for (const { name, code } of scripts)
          this.emitFile({ type: 'asset', fileName: `glenmora-maps/${name}.js`, source: code })
      },
    },
    {
      name: 'map-library-on-demand',
      apply: 'serve',
      configureServer({ middlewares }) {
        for (const [name, input] of Object.entries(FILES))
          middlewares.use(`/glenmora-maps/${name}.js`, async (_, response, next) => {
            const code = await bundle(name, input, mode).catch(next)
            if (code) response.setHeader('Content-Type', 'text/javascript').end(code)
          })
      },
    },
  ]
}
