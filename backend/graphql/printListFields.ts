import { difference } from 'es-toolkit'
import {
  type GraphQLSchema,
  getNullableType,
  isInterfaceType,
  isListType,
  isNonNullType,
  isObjectType,
} from 'graphql'

/** Writes the names of all fields that promise a list, except those that another type uses for something else. */
export function printListFields(schema: GraphQLSchema): string {
  const types = Object.values(schema.getTypeMap()).filter(
    (type) => isObjectType(type) || isInterfaceType(type),
  )
  const fields = types
    .filter(({ name }) => !name.startsWith('__'))
    .flatMap((type) => Object.values(type.getFields()))
  const isList = (field: (typeof fields)[number]) => isListType(getNullableType(field.type))
  const promised = fields.filter((field) => isList(field) && isNonNullType(field.type))
  const others = fields.filter((field) => !isList(field))
  const names = difference(
    promised.map(({ name }) => name),
    others.map(({ name }) => name),
  )
  return `export const LIST_FIELDS: ReadonlySet<string> = new Set(${JSON.stringify([...new Set(names)].sort())})\n`
}
