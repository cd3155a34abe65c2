import { gzipSync } from 'node:zlib'
import type { Plugin, Rolldown } from 'vite'

const LIMIT_KB = 250

/** The modules that the first screen loads by `import()`, one after the other. */
const FIRST_SCREEN = [
  'src/shell/AppBootstrap.tsx',
  'src/shell/MainAppRoot.tsx',
  '@capacitor/preferences/dist/esm/web.js',
]

/**
 * Lets the page fetch the first screen's chunks at once instead of one after the other, and says how much
 * JavaScript they are. The build fails when they outgrow the limit.
 */
export const firstScreen = (): Plugin => {
  let chunks: Rolldown.OutputChunk[] = []
  return {
    name: 'first-screen',
    apply: 'build',

    transformIndexHtml: {
      order: 'post',
      handler(_, { bundle }) {
        const all = Object.values(bundle ?? {}).filter((file) => file.type === 'chunk')
        const found = new Set<string>()
        const follow = (fileName: string) => {
          if (found.has(fileName)) return
          found.add(fileName)
          for (const next of all.find((chunk) => chunk.fileName === fileName)?.imports ?? []) follow(next)
        }
        for (const chunk of all) {
          const isFirst = FIRST_SCREEN.some((module) => chunk.facadeModuleId?.endsWith(module))
          if (chunk.isEntry || isFirst) follow(chunk.fileName)
        }
        chunks = all.filter((chunk) => found.has(chunk.fileName))
        return chunks
          .filter((chunk) => !chunk.isEntry)
          .map(({ fileName }) => ({
            tag: 'link',
            attrs: { rel: 'modulepreload', crossorigin: true, href: `/${fileName}` },
            injectTo: 'head' as const,
          }))
      },
    },

    writeBundle() {
      const kilobytes = chunks.reduce((sum, { code }) => sum + gzipSync(code).length, 0) / 1000
      const report = `The first screen loads ${kilobytes.toFixed(1)} kB of JavaScript (gzipped, ${chunks.length} files; limit ${LIMIT_KB} kB)`
      if (kilobytes > LIMIT_KB) this.error(report)
      this.info(report)
    },
  }
}
