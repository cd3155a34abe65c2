import { Environment } from 'relay-runtime'
import { logError } from '../reporting/logError'
import type { GraphQLResponseBody } from './graphQLErrors'

const guard =
  <Arguments extends unknown[]>(updater: (...args: Arguments) => void) =>
  (...args: Arguments): void => {
    try {
      updater(...args)
    } catch (failure) {
      logError('update', 'updater', 'GraphQLEnvironment', failure)
    }
  }

/** An answer may be from before the pushes since its question, so what they have changed is done again. */
const repeatPushes = {
  next(response: unknown) {
    for (const apply of (response as GraphQLResponseBody).extensions?.heard ?? []) apply()
  },
}

/**
 * Reports the error of an updater, and goes on. Relay would run a failed updater again with every later change, and the
 * record store would take in no more changes.
 */
export class GuardedEnvironment extends Environment {
  override execute(config: Parameters<Environment['execute']>[0]) {
    return super.execute(config).do(repeatPushes)
  }

  override commitUpdate(updater: Parameters<Environment['commitUpdate']>[0]) {
    super.commitUpdate(guard(updater))
  }

  override executeMutation(config: Parameters<Environment['executeMutation']>[0]) {
    const { updater, optimisticUpdater } = config
    const guarded = {
      ...config,
      updater: updater && guard(updater),
      optimisticUpdater: optimisticUpdater && guard(optimisticUpdater),
    }
    return super.executeMutation(guarded).do(repeatPushes)
  }
}
