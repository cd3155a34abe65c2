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

/** An answer may be older than pushes that came after its request, so their changes are applied again. */
const repeatPushes = {
  next(response: unknown) {
    for (const apply of (response as GraphQLResponseBody).extensions?.changes ?? []) apply()
  },
}

/**
 * Reports an updater's error and carries on. Otherwise, Relay would run the failed updater again with every later
 * change, and the record store would accept no more changes.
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
