import {
  type GraphQLInputType,
  type GraphQLSchema,
  getNamedType,
  isEnumType,
  isInputObjectType,
  isListType,
  isNonNullType,
  isObjectType,
} from 'graphql'

const SCALARS: Record<string, string> = {
  ID: 'string',
  String: 'string',
  Int: 'number',
  Float: 'number',
  Boolean: 'boolean',
  JSON: 'unknown',
  Upload: 'File',
  InteractionHistory: 'Record<string, number>',
}

const printType = (type: GraphQLInputType): string => {
  if (isNonNullType(type)) return printType(type.ofType).replace(/ \| null$/, '')
  const { name } = getNamedType(type)
  return `${isListType(type) ? `(${printType(type.ofType)})[]` : (SCALARS[name] ?? name)} | null`
}

const printFields = (fields: readonly { name: string; type: GraphQLInputType }[]) =>
  `{ ${fields.map(({ name, type }) => `${name}${isNonNullType(type) ? '' : '?'}: ${printType(type)}`).join('; ')} }`

/** Writes TypeScript types for the arguments of a schema's fields, which resolvers use. */
export function printArguments(schema: GraphQLSchema): string {
  const types = Object.values(schema.getTypeMap()).filter(({ name }) => !name.startsWith('__'))
  const inputs = types.map((type) => {
    if (isInputObjectType(type))
      return `export type ${type.name} = ${printFields(Object.values(type.getFields()))}`
    if (isEnumType(type))
      return `export type ${type.name} = ${type
        .getValues()
        .map(({ name }) => `'${name}'`)
        .join(' | ')}`
    return ''
  })
  const objects = types.filter(isObjectType).map((type) => {
    const fields = Object.values(type.getFields()).map(
      ({ name, args }) => `    ${name}: ${printFields(args)}`,
    )
    return `  ${type.name}: {\n${fields.join('\n')}\n  }`
  })
  return `${inputs.filter(Boolean).join('\n')}\n\nexport interface Arguments {\n${objects.join('\n')}\n}\n`
}
