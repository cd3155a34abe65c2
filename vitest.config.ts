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
      // As modules they can be loaded anew for each simulated phone; Vitest would take their other build.
      { find: /^@capacitor\/core$/, replacement: '@capacitor/core/dist/index.js' },
      { find: /^(@capacitor\/(?!core|synapse)[a-z-]+)$/, replacement: '$1/dist/esm/index.js' },
      { find: /^@capgo\/capacitor-updater$/, replacement: '@capgo/capacitor-updater/dist/esm/index.js' },
    ],
  },
  plugins: [relay()],
  test: {
    env: {
      ...loadEnv('backend', import.meta.dirname, envPrefix),
      // The test DOM loads no frames.
      QUILLMAR_APP_ID_PORTAL_URL: '',
    },
    // Each file gets a fresh window, but no process of its own: that takes a third of the time.
    pool: 'vmForks',
    // A single worker would get all files in one window.
    maxWorkers: Math.max(WORKERS, 2),
    // Old windows stay in memory: beyond this, a new process takes over.
    vmMemoryLimit: '512MB',
    // Some parts of the editor and of the maps' layers are loaded at the same moment as others that need them, too. Then
    // Node's own loader fails.
    server: { deps: { inline: [/prosemirror/, /orderedmap/, /@(deck|luma|loaders|math|probe)\.gl/] } },
    environment: 'happy-dom',
    // Nothing moves, so nobody waits for it.
    environmentOptions: { happyDOM: { settings: { device: { prefersReducedMotion: 'reduce' } } } },
    setupFiles: ['testing/texts.ts', 'testing/setup.ts'],
    include: ['{src,backend,build}/**/*.test.{ts,tsx}'],
    testTimeout: TEST_TIMEOUT,
    hookTimeout: TEST_TIMEOUT,
    expect: { poll: { timeout: WAIT_TIMEOUT } },
    // The connection's log would hide what a failed test says.
    onConsoleLog: (log) => !log.includes('[PushGatewaySocket]'),
    restoreMocks: true,
    unstubEnvs: true,
    unstubGlobals: true,
  },
})
