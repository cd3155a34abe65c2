import { execute, GraphQLError, type GraphQLSchema, validate } from 'graphql'
import type { Context } from '../subject'
import type { Operation } from './readOperation'

/** Answers with status 400 when nothing could run: the document does not fit the schema, or a variable is missing. */
export async function runOperation(
  schema: GraphQLSchema,
  { document, variables }: Operation,
  context: Context,
): Promise<Response> {
  const errors = validate(schema, document)
  if (errors.length) return Response.json({ errors }, { status: 400 })
  const result = await execute({ schema, document, variableValues: variables, contextValue: context })
  for (const { originalError } of result.errors ?? []) {
    // An unexpected error in a resolver: log it with its stack.
    if (originalError && !(originalError instanceof GraphQLError)) console.error(originalError)
  }
  return Response.json(result, { status: 'data' in result ? 200 : 400 })
}
