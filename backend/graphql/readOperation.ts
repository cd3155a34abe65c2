import { isPlainObject } from 'es-toolkit'
import { type DocumentNode, getOperationAST, parse } from 'graphql'
import { HttpRefusal } from './HttpRefusal'
import { readMultipart } from './readMultipart'

export interface Operation {
  /** Empty when the document does not name it. */
  name: string
  document: DocumentNode
  variables: Record<string, unknown>
}

/** The operation that a request carries, as JSON or as a multipart form with files. */
export async function readOperation(request: Request): Promise<Operation> {
  try {
    const isForm = request.headers.get('Content-Type')?.startsWith('multipart/form-data')
    const body: unknown = isForm ? readMultipart(await request.formData()) : await request.json()
    if (!isPlainObject(body)) throw new Error('The request holds no operation')
    const { query, variables } = body
    if (!isPlainObject(variables ?? {})) throw new Error('The variables are no object')
    const document = parse(query as string)
    const name = getOperationAST(document)?.name?.value ?? ''
    return { name, document, variables: (variables ?? {}) as Operation['variables'] }
  } catch (error) {
    throw new HttpRefusal(400, (error as Error).message)
  }
}
