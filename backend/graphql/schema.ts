import type { GraphQLScalarType } from 'graphql'
import { subjects } from '../subjects'
import { readSchema } from './readSchema'
import { resolveFields } from './resolveFields'

/** The merged schema of all subjects with their resolvers. It holds no data, so all backends share it. */
export const schema = readSchema()

const readFile = (value: unknown): File => {
  if (value instanceof File) return value
  throw new Error('A file travels as a part of a multipart request')
}
const Upload = schema.getType('Upload') as GraphQLScalarType
Upload.parseValue = readFile
Upload.parseLiteral = readFile

for (const { fields = {} } of Object.values(subjects)) resolveFields(schema, fields)
for (const type of [schema.getQueryType()!, schema.getMutationType()!]) {
  for (const { name, resolve } of Object.values(type.getFields())) {
    if (!resolve) throw new Error(`No subject in backend/subjects.ts resolves "${type.name}.${name}"`)
  }
}
