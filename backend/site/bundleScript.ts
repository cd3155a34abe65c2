import { createRequire } from 'node:module'
import { join } from 'node:path'

/** `npm start` loads this file through Vite. An `import()` would fail as soon as Vite has restarted. */
const load = createRequire(import.meta.url)

const scripts = new Map<string, Promise<string>>()

async function bundle(input: string): Promise<string> {
  const { build }: typeof import('vite') = load('vite')
  const result = await build({
    configFile: false,
    publicDir: false,
    logLevel: 'warn',
    build: {
      write: false,
      minify: false,
      rolldownOptions: { input: join(import.meta.dirname, '..', input), output: { format: 'iife' } },
    },
  })
  const [output] = [result].flat() as { output: { code: string }[] }[]
  return output!.output[0]!.code
}

/**
 * One of the backend's own scripts for pages, by its path in the backend's folder. It is bundled at the first request.
 */
export function bundleScript(input: string): Promise<string> {
  const script = scripts.get(input) ?? bundle(input)
  scripts.set(input, script)
  // After a failure, the next request tries again.
  script.catch(() => scripts.delete(input))
  return script
}
