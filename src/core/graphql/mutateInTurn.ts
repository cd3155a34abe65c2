import type { Environment, MutationParameters } from 'relay-runtime'
import { type MutateConfig, mutate } from './mutate'

/** The answers of each session that are awaited, by their mutation. */
const running = new WeakMap<Environment, Map<unknown, Promise<unknown>>>()

/**
 * Like `mutate`, but waits until the same mutation before has been answered. For what replaces a whole value each time,
 * such as an order: the backend then keeps the last one.
 */
export function mutateInTurn<Mutation extends MutationParameters>(
  environment: Environment,
  config: MutateConfig<Mutation>,
): ReturnType<typeof mutate<Mutation>> {
  const answers = running.get(environment) ?? new Map<unknown, Promise<unknown>>()
  running.set(environment, answers)
  const send = () => mutate(environment, config)
  const answer = (answers.get(config.mutation) ?? Promise.resolve()).then(send, send)
  answers.set(config.mutation, answer)
  return answer
}
