import { get, set } from 'es-toolkit/compat'

const readJson = (form: FormData, part: string) => {
  const text = form.get(part)
  if (typeof text !== 'string') throw new Error(`The form has no text "${part}"`)
  return JSON.parse(text)
}

/**
 * Reads a form of the GraphQL multipart request specification. "map" says for each file where in "operations" it
 * belongs; the client has left null there.
 */
export function readMultipart(form: FormData): object {
  const operation: object = readJson(form, 'operations')
  for (const [part, paths] of Object.entries<string[]>(readJson(form, 'map'))) {
    const file = form.get(part)
    if (!file || typeof file === 'string') throw new Error(`The form has no file "${part}"`)
    for (const path of paths) {
      if (get(operation, path) !== null) throw new Error(`No file is awaited at "${path}"`)
      set(operation, path, file)
    }
  }
  return operation
}
