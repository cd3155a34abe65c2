import { type GraphQLFieldResolver, type GraphQLSchema, getNamedType, isObjectType } from 'graphql'
import type { Context } from '../subject'
import { Refusal } from './Refusal'

// biome-ignore lint/suspicious/noExplicitAny: the schema has checked what arrives here
type Resolver = GraphQLFieldResolver<any, Context, any>

export type Fields = Record<string, Record<string, Resolver>>

const refuseInPayload =
  (resolve: Resolver): Resolver =>
  async (source, args, context, info) => {
    try {
      return await resolve(source, args, context, info)
    } catch (error) {
      if (!(error instanceof Refusal)) throw error
      const { message, extensions } = error
      return { errors: [{ message, path: [info.fieldName], extensions }] }
    }
  }

export function resolveFields(schema: GraphQLSchema, fields: Fields): void {
  for (const [typeName, resolvers] of Object.entries(fields)) {
    const type = schema.getType(typeName)
    if (!isObjectType(type)) throw new Error(`The schema has no object type ${typeName}`)
    for (const [name, resolve] of Object.entries(resolvers)) {
      const field = type.getFields()[name]
      if (!field) throw new Error(`The schema has no field ${typeName}.${name}`)
      const answer = getNamedType(field.type)
      const hasErrors = type === schema.getMutationType() && isObjectType(answer) && answer.getFields().errors
      field.resolve = hasErrors ? refuseInPayload(resolve) : resolve
    }
  }
}
