import { readdirSync, statSync } from 'node:fs'
import { join, resolve } from 'node:path'
import type { Plugin } from 'vite'
import { generate } from './codegen.ts'

const ARTIFACTS = resolve(import.meta.dirname, '../src/__generated__')

/**
 * A GraphQL document and its name. The keyword tells it from other template strings that end in "graphql", such as
 * addresses.
 */
const TAG = /\bgraphql`\s*(?:query|mutation|subscription|fragment)\s+(\w+)[^`]*`/g

const joinLines = (text: string): string => text.replace(/(?:\\n *)+/g, ' ')

const readDocuments = (code: string) => Array.from(code.matchAll(TAG), ([tag]) => tag).join()

/** The compiler leaves the artifacts alone that stay the same. */
const findWrittenSince = (time: number) =>
  readdirSync(ARTIFACTS)
    .map((name) => join(ARTIFACTS, name))
    .filter((file) => statSync(file).mtimeMs >= time)

/** Compiles what is saved by now. All who ask for that during another run share the next one. */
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

/** Swaps each `graphql` tag for the artifact that the Relay compiler made of it, and runs the compiler first. */
export const relay = (): Plugin => {
  const compile = createCompiler()
  /** The documents of each file that the page has loaded. */
  const documents = new Map<string, string>()

  return {
    name: 'relay',
    enforce: 'pre',

    async buildStart() {
      if (!process.env.GRAPHQL_IS_COMPILED) await compile()
    },

    /** Compiles a changed document before the page loads it, with all whose artifacts change by that. */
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
      // The compiler lays the queries out in lines, which would go to every phone and with every request.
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
