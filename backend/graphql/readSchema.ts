import { readdirSync, readFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { buildASTSchema, concatAST, type GraphQLSchema, parse, Source } from 'graphql'

const backend = resolve(import.meta.dirname, '..')

/** Every subject adds its types and fields in a file of its own; together they are one schema. */
export function readSchema(): GraphQLSchema {
  const files = readdirSync(backend, { recursive: true, encoding: 'utf8' }).filter(
    (file) => file.endsWith('.graphql') && !file.includes('__generated__'),
  )
  const read = (file: string) =>
    parse(new Source(readFileSync(join(backend, file), 'utf8'), `backend/${file}`))
  return buildASTSchema(concatAST(files.sort().map(read)))
}
