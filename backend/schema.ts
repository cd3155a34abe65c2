import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { buildSchema, type GraphQLSchema, isObjectType } from 'graphql'
import { subjects } from './subjects'

/** The merged schema of all subjects with their resolvers. It holds no data, so all backends share it. */
export const schema: GraphQLSchema = buildSchema(
  readFileSync(join(import.meta.dirname, '__generated__/schema.graphql'), 'utf8'),
)

for (const { fields } of Object.values(subjects)) {
  for (const [typeName, resolvers] of Object.entries(fields)) {
    const type = schema.getType(typeName)
    if (!isObjectType(type)) throw new Error(`The schema has no object type ${typeName}`)
    for (const [name, resolve] of Object.entries(resolvers)) {
      const field = type.getFields()[name]
      if (!field) throw new Error(`The schema has no field ${typeName}.${name}`)
      field.resolve = resolve
    }
  }
}
