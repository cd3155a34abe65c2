import type { Backend } from '../createBackend'
import { sendOperation } from './sendOperation'

/**
 * Sends a mutation as somebody's own client does. Resolves to its response, or rejects with its refusal:
 *
 *     await sendMutation(backend, 'bruno', 'joinClub', { clubId: 'solo-stroller' })
 */
export async function sendMutation(
  backend: Backend,
  as: string,
  name: string,
  input: object,
  fields = '__typename',
) {
  const type = `${name[0]!.toUpperCase()}${name.slice(1)}Input!`
  const query = `mutation ($input: ${type}) { ${name}(input: $input) { ${fields} } }`
  const { data, errors } = await sendOperation(backend, query, { input }, { as })
  if (errors) throw Object.assign(new Error(errors[0].message), { extensions: errors[0].extensions })
  return data[name]
}

/** Like `sendMutation`, but resolves to the code of a refusal, or to "refused" if it has none. */
export const tryMutation = (...given: Parameters<typeof sendMutation>) =>
  sendMutation(...given).catch(({ extensions }) => extensions?.code ?? 'refused')
