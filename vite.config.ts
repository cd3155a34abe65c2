import { resolve } from 'node:path'
import react from '@vitejs/plugin-react'
import { defineConfig, loadEnv } from 'vite'
import { contentSecurityPolicy } from './build/contentSecurityPolicy.ts'
import { firstScreen } from './build/firstScreen.ts'
import { importRules } from './build/importRules.ts'
import { lateStyles } from './build/lateStyles.ts'
import { licenseNotice, workerLicenses } from './build/licenseNotice.ts'
import { mapLibrary } from './build/mapLibrary.ts'
import { missingHosts } from './build/missingHosts.ts'
import { findPreloadedFiles } from './build/preloadedFiles.ts'
import { relay } from './build/relay.ts'
import { screenFiles } from './build/screenFiles.ts'
import { separateSourceMaps } from './build/separateSourceMaps.ts'
import { startWords } from './build/startWords.ts'
import { textFiles } from './build/textFiles.ts'

/** Settings with these prefixes end up in the bundle, where everybody can read them. */
const envPrefix = ['QUILLMAR_', 'MRL_']

/** Replaces Relay's packages with the parts that the app needs. */
const SMALL_RELAY = [
  { find: /^react-relay$/, replacement: resolve(import.meta.dirname, 'build/reactRelay.js') },
  { find: /^relay-runtime$/, replacement: resolve(import.meta.dirname, 'build/relayRuntime.js') },
  {
    find: /^\.\/(live-resolvers\/LiveResolverCache|readUpdatable(Fragment|Query)|RelayDeclarativeMutationConfig|RelayErrorTrie)$/,
    replacement: resolve(import.meta.dirname, 'build/relayExtras.js'),
  },
]

export default defineConfig(({ command, mode }) => ({
  envPrefix,
  resolve: {
    alias: [
      { find: '@', replacement: resolve(import.meta.dirname, 'src') },
      // Imported one by one, so that each icon loads with the screen that draws it.
      { find: /^ionicons\/svg/, replacement: resolve(import.meta.dirname, 'node_modules/ionicons/dist/svg') },
      ...(command === 'build' ? SMALL_RELAY : []),
    ],
  },
  plugins: [
    command === 'serve' && react(),
    relay(),
    importRules(),
    firstScreen(),
    screenFiles(),
    lateStyles(),
    separateSourceMaps(resolve(import.meta.dirname, 'source-maps')),
    startWords(),
    textFiles(),
    mapLibrary(mode),
    licenseNotice(),
    contentSecurityPolicy(loadEnv(mode, import.meta.dirname, envPrefix)),
    missingHosts(),
  ],
  worker: { plugins: () => [workerLicenses()] },
  build: {
    // The oldest supported phones. iOS 16.4 is the first version that can parse a regular expression in remark-gfm.
    // Android updates its web views by itself; Chrome 111 is from the same month.
    target: ['ios16.4', 'chrome111', 'firefox114'],
    sourcemap: true,
    // Size matters less than when a file loads, and `firstScreen` limits that.
    chunkSizeWarningLimit: 2000,
    modulePreload: { polyfill: false, resolveDependencies: findPreloadedFiles },
    rolldownOptions: {
      // Drops the plugins that come with Capacitor but that nothing uses.
      treeshake: { manualPureFunctions: ['registerPlugin'] },
      // Otherwise, using one constant from a long table would load the whole table.
      optimization: { inlineConst: { mode: 'all' } },
      // The router's "use client" has no meaning here.
      checks: { moduleLevelDirective: false },
    },
  },
}))
