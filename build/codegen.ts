import { execFile } from 'node:child_process'
import { mkdir, readdir, readFile, writeFile } from 'node:fs/promises'
import { join, resolve } from 'node:path'
import { promisify } from 'node:util'
import { buildASTSchema, concatAST, type DocumentNode, extendSchema, Kind, parse, printSchema } from 'graphql'
import { printArguments } from '../backend/graphql/printArguments.ts'

const root = resolve(import.meta.dirname, '..')
const backend = join(root, 'backend')
export const SCHEMA_FILE = join(backend, '__generated__/schema.graphql')

const isExtension = ({ kind }: { kind: string }) => kind.endsWith('Extension')

/** Every subject of the backend adds its types and fields; together they are one schema. */
export async function readSchema() {
  const files = (await readdir(backend, { recursive: true })).filter(
    (file) => file.endsWith('.graphql') && !file.includes('__generated__'),
  )
  const documents = await Promise.all(
    files.sort().map(async (file) => parse(await readFile(join(backend, file), 'utf8'))),
  )
  const { definitions } = concatAST(documents)
  const part = (keep: (definition: { kind: string }) => boolean): DocumentNode => ({
    kind: Kind.DOCUMENT,
    definitions: definitions.filter(keep),
  })
  return extendSchema(buildASTSchema(part((definition) => !isExtension(definition))), part(isExtension))
}

const writeIfChanged = async (file: string, text: string) => {
  if ((await readFile(file, 'utf8').catch(() => '')) !== text) await writeFile(file, text)
}

/** Writes the merged schema, then lets the Relay compiler write an artifact for each operation and fragment. */
export async function generate(): Promise<void> {
  await mkdir(join(backend, '__generated__'), { recursive: true })
  await mkdir(join(root, 'src/__generated__'), { recursive: true })
  const schema = await readSchema()
  await writeIfChanged(SCHEMA_FILE, printSchema(schema))
  await writeIfChanged(join(backend, '__generated__/arguments.ts'), printArguments(schema))
  const compiler = join(root, 'node_modules/relay-compiler/cli.js')
  await promisify(execFile)(process.execPath, [compiler, join(root, 'relay.config.json')]).catch((error) => {
    throw new Error(`The GraphQL documents do not compile.\n${error.stdout}${error.stderr}`)
  })
}
