import {
  type GraphQLFieldResolver,
  type GraphQLObjectType,
  type GraphQLSchema,
  getNamedType,
  isObjectType,
} from 'graphql'
import type { Arguments } from '../__generated__/arguments'
import type { Context } from '../subject'
import { Refusal } from './Refusal'

// biome-ignore lint/suspicious/noExplicitAny: what an object is in the data is its subject's own affair
type Resolver<Args = any> = GraphQLFieldResolver<any, Context, Args>

/** Resolvers by type and field, as the schema has them. */
export type Fields = {
  [Type in keyof Arguments]?: { [Field in keyof Arguments[Type]]?: Resolver<Arguments[Type][Field]> }
}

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
  for (const [typeName, resolvers] of Object.entries<Record<string, Resolver>>(fields)) {
    const type = schema.getType(typeName) as GraphQLObjectType | undefined
    for (const [name, resolve] of Object.entries(resolvers)) {
      const field = type?.getFields()[name]
      if (!field) throw new Error(`The schema has no field "${typeName}.${name}" to resolve`)
      const payload = getNamedType(field.type)
      const hasErrors =
        type === schema.getMutationType() && isObjectType(payload) && payload.getFields().errors
      field.resolve = hasErrors ? refuseInPayload(resolve) : resolve
    }
  }
}
