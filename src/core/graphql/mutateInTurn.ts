import type { Environment, MutationParameters } from 'relay-runtime'
import { type MutateConfig, mutate } from './mutate'
import { perSession } from './perSession'

/** The latest answer for each turn. */
const getAnswers = perSession(() => new Map<unknown, Promise<unknown>>())

/**
 * Like `mutate`, but waits for the answer to the previous mutation of the same kind. For mutations that replace a whole
 * value each time, such as an order: this way the backend keeps the last one. Different mutations of the same thing
 * wait for each other if they share a `turn`.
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
