import { resolve } from 'node:path'
import { loadEnv } from 'vite'
import { defineConfig } from 'vitest/config'
import { relay } from './build/relay.ts'

const envPrefix = ['QUILLMAR_', 'MRL_']

export default defineConfig({
  envPrefix,
  resolve: { alias: { '@': resolve(import.meta.dirname, 'src') } },
  plugins: [relay()],
  test: {
    env: loadEnv('backend', import.meta.dirname, envPrefix),
    environment: 'happy-dom',
    include: ['{src,backend,build}/**/*.test.{ts,tsx}'],
    restoreMocks: true,
    unstubEnvs: true,
    unstubGlobals: true,
  },
})
