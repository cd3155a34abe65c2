import { resolve } from 'node:path'
import { loadEnv } from 'vite'
import { defineConfig } from 'vitest/config'
import { relay } from './build/relay.ts'
import { TEST_TIMEOUT, WAIT_TIMEOUT } from './testing/timeouts.ts'
import { WORKERS } from './testing/workers.ts'

const envPrefix = ['QUILLMAR_', 'MRL_']

export default defineConfig({
  envPrefix,
  resolve: {
    alias: [
      { find: '@', replacement: resolve(import.meta.dirname, 'src') },
      { find: /^ionicons\/svg/, replacement: resolve(import.meta.dirname, 'node_modules/ionicons/dist/svg') },
      // The module builds can be reloaded for each simulated phone. Vitest would pick the other ones.
      { find: /^@capacitor\/core$/, replacement: '@capacitor/core/dist/index.js' },
      { find: /^(@capacitor\/(?!core|synapse)[a-z-]+)$/, replacement: '$1/dist/esm/index.js' },
      { find: /^@capgo\/capacitor-updater$/, replacement: '@capgo/capacitor-updater/dist/esm/index.js' },
    ],
  },
  plugins: [relay()],
  test: {
    env: {
      ...loadEnv('backend', import.meta.dirname, envPrefix),
      // The test DOM doesn't load frames.
      QUILLMAR_APP_ID_PORTAL_URL: '',
    },
    // Each file gets a fresh window, but not its own process, which takes a third of the time.
    pool: 'vmForks',
    // With a single worker, all files would share one window.
    maxWorkers: Math.max(WORKERS, 2),
    // Old windows stay in memory, so a new process takes over at this limit.
    vmMemoryLimit: '512MB',
    // Node's own loader fails when two modules import a third at the same moment. Parts of the editor and of the maps'
    // layers do that.
    server: { deps: { inline: [/prosemirror/, /orderedmap/, /@(deck|luma|loaders|math|probe)\.gl/] } },
    environment: 'happy-dom',
    // Turns animations off, so that tests don't wait for them.
    environmentOptions: { happyDOM: { settings: { device: { prefersReducedMotion: 'reduce' } } } },
    setupFiles: ['testing/texts.ts', 'testing/setup.ts'],
    include: ['{src,backend,build}/**/*.test.{ts,tsx}'],
    testTimeout: TEST_TIMEOUT,
    hookTimeout: TEST_TIMEOUT,
    expect: { poll: { timeout: WAIT_TIMEOUT } },
    // The connection's log would bury the output of a failed test.
    onConsoleLog: (log) => !log.includes('[PushGatewaySocket]'),
    restoreMocks: true,
    unstubEnvs: true,
    unstubGlobals: true,
  },
})
