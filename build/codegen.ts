import { execFile } from 'node:child_process'
import { mkdir, readFile, writeFile } from 'node:fs/promises'
import { join, resolve } from 'node:path'
import { promisify } from 'node:util'
import { printSchema } from 'graphql'
import { printArguments } from '../backend/graphql/printArguments.ts'
import { printListFields } from '../backend/graphql/printListFields.ts'
import { readSchema } from '../backend/graphql/readSchema.ts'

const root = resolve(import.meta.dirname, '..')
const generated = join(root, 'backend/__generated__')
/** Kept apart from the artifacts, because the Relay compiler removes any file there that it has not written. */
const generatedForCore = join(root, 'src/core/graphql/__generated__')

const writeIfChanged = async (file: string, text: string) => {
  if ((await readFile(file, 'utf8').catch(() => '')) !== text) await writeFile(file, text)
}

/** Writes the merged schema, then lets the Relay compiler write an artifact for each operation and fragment. */
export async function generate(): Promise<void> {
  await mkdir(generated, { recursive: true })
  await mkdir(generatedForCore, { recursive: true })
  await mkdir(join(root, 'src/__generated__'), { recursive: true })
  const schema = readSchema()
  await writeIfChanged(join(generated, 'schema.graphql'), printSchema(schema))
  await writeIfChanged(join(generated, 'arguments.ts'), printArguments(schema))
  await writeIfChanged(join(generatedForCore, 'listFields.ts'), printListFields(schema))
  const compiler = join(root, 'node_modules/relay-compiler/cli.js')
  const options = [join(root, 'relay.config.json'), '--output', 'quiet-with-errors']
  await promisify(execFile)(process.execPath, [compiler, ...options]).catch((error) => {
    const advice = 'All that they can ask for is in backend/__generated__/schema.graphql.'
    throw new Error(`The GraphQL documents do not compile. ${advice}\n${error.stdout}${error.stderr}`)
  })
}

if (process.argv[1] === import.meta.filename) {
  await generate().catch(({ message }) => {
    console.error(message)
    process.exitCode = 1
  })
}
