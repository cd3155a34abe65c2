import { readdirSync, statSync } from 'node:fs'
import { join, resolve } from 'node:path'
import type { Plugin } from 'vite'
import { generate } from './codegen.ts'

const ARTIFACTS = resolve(import.meta.dirname, '../src/__generated__')

/**
 * Matches a GraphQL document and its name. The keyword tells it from other template strings that end in "graphql", such
 * as addresses.
 */
const TAG = /\bgraphql`\s*(?:query|mutation|subscription|fragment)\s+(\w+)[^`]*`/g

const joinLines = (text: string): string => text.replace(/(?:\\n *)+/g, ' ')

const readDocuments = (code: string) => Array.from(code.matchAll(TAG), ([tag]) => tag).join()

/** The artifacts that have changed. The compiler doesn't touch the others. */
const findWrittenSince = (time: number) =>
  readdirSync(ARTIFACTS)
    .map((name) => join(ARTIFACTS, name))
    .filter((file) => statSync(file).mtimeMs >= time)

/** Compiles what has been saved. Calls during a run share the next one. */
function createCompiler(): () => Promise<void> {
  let running = Promise.resolve()
  let next: Promise<void> | undefined
  return () => {
    next ??= running
      .catch(() => {})
      .then(() => {
        next = undefined
        running = generate()
        return running
      })
    return next
  }
}

/** Runs the Relay compiler, then replaces each `graphql` tag with the artifact that the compiler made of it. */
export const relay = (): Plugin => {
  const compile = createCompiler()
  /** The documents in each file that the page has loaded. */
  const documents = new Map<string, string>()

  return {
    name: 'relay',
    enforce: 'pre',

    async buildStart() {
      if (!process.env.GRAPHQL_IS_COMPILED) await compile()
    },

    /** Compiles a changed document before the page loads it, and updates all artifacts that change as a result. */
    async hotUpdate({ type, file, modules, read }) {
      if (this.environment.name !== 'client') return
      const now = type === 'delete' ? '' : readDocuments(await read())
      if (now === (documents.get(file) ?? '') && !file.endsWith('.graphql')) return
      const start = Date.now()
      await compile()
      const { moduleGraph } = this.environment
      const artifacts = findWrittenSince(start).map((artifact) => moduleGraph.getModulesByFile(artifact))
      return [...modules, ...artifacts.flatMap((found) => [...(found ?? [])])]
    },

    transform(code, id) {
      // The compiler spreads the queries over several lines. That white space would go to every phone, and out with
      // every request.
      if (id.endsWith('.graphql.ts')) return { code: code.replace(/^ +"text": ".*"/m, joinLines), map: null }
      if (!/\/src\/.*\.tsx?$/.test(id)) return
      const text = readDocuments(code)
      if (!text) return
      documents.set(id, text)
      const imports: string[] = []
      const swapped = code.replace(TAG, (tag, name: string) => {
        imports.push(`import ${name}$artifact from ${JSON.stringify(join(ARTIFACTS, `${name}.graphql.ts`))};`)
        // Keeps the line breaks, so that the source map's lines stay correct.
        return `${name}$artifact${tag.replace(/[^\n]/g, '')}`
      })
      return { code: imports.join('') + swapped, map: null }
    },
  }
}
