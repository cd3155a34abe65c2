import { readdirSync, readFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { buildASTSchema, concatAST, type GraphQLSchema, parse, Source } from 'graphql'
import { validateSDL } from 'graphql/validation/validate.js'

const backend = resolve(import.meta.dirname, '..')

const parseFile = (file: string) => {
  try {
    return parse(new Source(readFileSync(join(backend, file), 'utf8'), `backend/${file}`))
  } catch (error) {
    // As text, a GraphQL error says where in the file the fault is.
    throw new Error(String(error))
  }
}

/** Every subject adds its types and fields in a file of its own; together they are one schema. */
export function readSchema(): GraphQLSchema {
  const files = readdirSync(backend, { recursive: true, encoding: 'utf8' }).filter(
    (file) => file.endsWith('.graphql') && !file.includes('__generated__'),
  )
  const document = concatAST(files.sort().map(parseFile))
  const faults = validateSDL(document)
  if (faults.length) throw new Error(faults.join('\n\n'))
  return buildASTSchema(document, { assumeValidSDL: true })
}
