import { gzipSync } from 'node:zlib'
import type { Plugin, Rolldown } from 'vite'

const LIMIT_KB = 250

/** The page doesn't preload this: `main.ts` requests it, a moment after the others. */
export const SECOND_HALF = 'src/shell/MainAppRoot.tsx'

/** The file with what the second half shares with the later parts of the public pages. */
export const LATER_KIT = 'kit-later'

/** The modules that the first screen loads by `import()`, one after the other. */
export const FIRST_SCREEN = [
  'src/shell/AppBootstrap.tsx',
  SECOND_HALF,
  '@capacitor/preferences/dist/esm/web.js',
]

const holds = ({ moduleIds }: Rolldown.OutputChunk, module: string) =>
  moduleIds.some((id) => id.endsWith(module))

/** The chunks of the first screen, including everything that they import. */
function findChunks(bundle: Rolldown.OutputBundle): Rolldown.OutputChunk[] {
  const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')
  const found = new Set<Rolldown.OutputChunk>()
  const follow = (chunk: Rolldown.OutputChunk) => {
    if (found.has(chunk)) return
    found.add(chunk)
    for (const next of chunks) if (chunk.imports.includes(next.fileName)) follow(next)
  }
  const isFirst = (chunk: Rolldown.OutputChunk) =>
    chunk.isEntry || FIRST_SCREEN.some((module) => holds(chunk, module))
  for (const chunk of chunks.filter(isFirst)) follow(chunk)
  return [...found]
}

/**
 * Preloads the first screen's files all at once instead of one after the other, and connects early to a backend on
 * another host. Reports how much JavaScript the files contain. A release that exceeds the limit fails.
 */
export const firstScreen = (): Plugin => {
  let chunks: Rolldown.OutputChunk[] = []
  let backend = ''
  let isRelease = true
  return {
    name: 'first-screen',
    apply: 'build',

    configResolved({ env, build }) {
      backend = env.QUILLMAR_APP_WWW_URL ?? ''
      isRelease = build.minify !== false
    },

    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        chunks = findChunks(bundle)
        const link = (kind: string, address: string) => `<link ${kind} crossorigin href="${address}">`
        const files = chunks
          .filter(({ isEntry }) => !isEntry)
          .flatMap((chunk) => [
            // Only preloaded, since the scripts apply these styles. As stylesheets, they would keep the page white
            // until they had loaded.
            ...[...(chunk.viteMetadata?.importedCss ?? [])].map((file) =>
              link('rel="preload" as="style"', `/${file}`),
            ),
            ...(holds(chunk, SECOND_HALF) || chunk.name === LATER_KIT
              ? []
              : [link('rel="modulepreload"', `/${chunk.fileName}`)]),
          ])
        const connection = URL.canParse(backend) ? [link('rel="preconnect"', backend)] : []
        // Put before the page's own styles, because the browser requests nothing that comes after those 16 kB until it
        // has read them.
        const [entry = ''] = /<script type="module".*?<\/script>/.exec(html) ?? []
        return html
          .replace(entry, '')
          .replace('<title>', [entry, ...connection, ...files, '<title>'].join('\n    '))
      },
    },

    writeBundle() {
      const kilobytes = chunks.reduce((sum, { code }) => sum + gzipSync(code).length, 0) / 1000
      const report = `The first screen loads ${kilobytes.toFixed(1)} kB of JavaScript (gzipped, ${chunks.length} files; limit ${LIMIT_KB} kB)`
      if (kilobytes > LIMIT_KB && isRelease)
        this.error(`${report}. Load what it can do without by lazyPart or import()`)
      this.info(report)
    },
  }
}
