import type { Environment, MutationParameters } from 'relay-runtime'
import { type MutateConfig, mutate } from './mutate'
import { perSession } from './perSession'

/** The last answer of each turn. */
const getAnswers = perSession(() => new Map<unknown, Promise<unknown>>())

/**
 * Like `mutate`, but waits until the same mutation before has been answered. For what replaces a whole value each time,
 * such as an order: the backend then keeps the last one. Different mutations of one thing wait for each other if they name
 * the same `turn`.
 */
export function mutateInTurn<Mutation extends MutationParameters>(
  environment: Environment,
  { turn, ...config }: MutateConfig<Mutation> & { turn?: string },
): ReturnType<typeof mutate<Mutation>> {
  const answers = getAnswers(environment)
  const send = () => mutate(environment, config)
  const key = turn ?? config.mutation
  const answer = (answers.get(key) ?? Promise.resolve()).then(send, send)
  answers.set(key, answer)
  return answer
}
