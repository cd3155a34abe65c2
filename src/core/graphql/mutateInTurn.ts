import type { Environment, MutationParameters } from 'relay-runtime'
import { type MutateConfig, mutate } from './mutate'

/** The answers of each session that are awaited, by their turn. */
const running = new WeakMap<Environment, Map<unknown, Promise<unknown>>>()

/**
 * Like `mutate`, but waits until the same mutation before has been answered. For what replaces a whole value each time,
 * such as an order: the backend then keeps the last one. Different mutations of one thing wait for each other if they name
 * the same `turn`.
 */
export function mutateInTurn<Mutation extends MutationParameters>(
  environment: Environment,
  { turn, ...config }: MutateConfig<Mutation> & { turn?: string },
): ReturnType<typeof mutate<Mutation>> {
  const answers = running.get(environment) ?? new Map<unknown, Promise<unknown>>()
  running.set(environment, answers)
  const send = () => mutate(environment, config)
  const key = turn ?? config.mutation
  const answer = (answers.get(key) ?? Promise.resolve()).then(send, send)
  answers.set(key, answer)
  return answer
}
