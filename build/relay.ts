import { join, resolve } from 'node:path'
import type { Plugin } from 'vite'
import { generate } from './codegen.ts'

const root = resolve(import.meta.dirname, '..')
/**
 * A GraphQL document and its name. The keyword tells it from other template strings that end in "graphql", such as
 * addresses.
 */
const TAG = /\bgraphql`\s*(?:query|mutation|subscription|fragment)\s+(\w+)[^`]*`/g

const joinLines = (text: string): string => text.replace(/(?:\\n *)+/g, ' ')

/** Swaps each `graphql` tag for the artifact that the Relay compiler made of it, and runs the compiler first. */
export const relay = (): Plugin => ({
  name: 'relay',
  enforce: 'pre',

  async buildStart() {
    if (!process.env.GRAPHQL_IS_COMPILED) await generate()
  },

  transform(code, id) {
    // The compiler lays the queries out in lines, which would go to every phone and with every request.
    if (id.endsWith('.graphql.ts')) return { code: code.replace(/^ +"text": ".*"/m, joinLines), map: null }
    if (!/\/src\/.*\.tsx?$/.test(id) || !code.includes('graphql`')) return
    const imports: string[] = []
    const swapped = code.replace(TAG, (tag, name: string) => {
      imports.push(
        `import ${name}$artifact from ${JSON.stringify(join(root, 'src/__generated__', `${name}.graphql.ts`))};`,
      )
      // Keeps the line breaks, so that the source map's lines stay correct.
      return `${name}$artifact${tag.replace(/[^\n]/g, '')}`
    })
    return { code: imports.join('') + swapped, map: null }
  },
})
