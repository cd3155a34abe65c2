import { resolve } from 'node:path'
import react from '@vitejs/plugin-react'
import { defineConfig, loadEnv } from 'vite'
import { contentSecurityPolicy } from './build/contentSecurityPolicy.ts'
import { firstScreen } from './build/firstScreen.ts'
import { importRules } from './build/importRules.ts'
import { licenseNotice, workerLicenses } from './build/licenseNotice.ts'
import { mapLibrary } from './build/mapLibrary.ts'
import { missingHosts } from './build/missingHosts.ts'
import { findPreloadedFiles } from './build/preloadedFiles.ts'
import { relay } from './build/relay.ts'
import { screenFiles } from './build/screenFiles.ts'
import { separateSourceMaps } from './build/separateSourceMaps.ts'
import { startWords } from './build/startWords.ts'
import { textFiles } from './build/textFiles.ts'

/** Settings with these prefixes end up in the bundle, for everybody to read. */
const envPrefix = ['QUILLMAR_', 'MRL_']

/** What the app needs of Relay, in place of all of it. */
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
      // One by one, so that each comes with the screen that draws it.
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
    // The oldest phones: iOS 16.4 is the first system that reads the pattern of remark-gfm. Web views of Androids are
    // updated by themselves; this one is as old.
    target: ['ios16.4', 'chrome111', 'firefox114'],
    sourcemap: true,
    // What counts is when a file loads: `firstScreen` has the limit for that.
    chunkSizeWarningLimit: 2000,
    modulePreload: { polyfill: false, resolveDependencies: findPreloadedFiles },
    rolldownOptions: {
      // Leaves out the plugins that Capacitor brings along and nobody uses.
      treeshake: { manualPureFunctions: ['registerPlugin'] },
      // Otherwise, whoever needs one constant of a long table would load all of it.
      optimization: { inlineConst: { mode: 'all' } },
      // The router's "use client" means nothing here.
      checks: { moduleLevelDirective: false },
    },
  },
}))
