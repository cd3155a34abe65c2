import { mkdir, rename, rm } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import type { Plugin } from 'vite'

/**
 * Puts a release's source maps into a separate folder. They are needed to read error reports. In the phone app and on
 * the web, they would only show everybody the source, and make up most of the download.
 */
export const separateSourceMaps = (folder: string): Plugin => ({
  name: 'separate-source-maps',
  apply: (_, { command, mode }) => command === 'build' && mode === 'production',
  config: () => ({ build: { sourcemap: 'hidden' } }),
  async writeBundle({ dir }, bundle) {
    await rm(folder, { recursive: true, force: true })
    for (const file of Object.keys(bundle).filter((name) => name.endsWith('.map'))) {
      await mkdir(dirname(join(folder, file)), { recursive: true })
      await rename(join(dir!, file), join(folder, file))
    }
  },
})
