import { Environment } from 'relay-runtime'
import { logError } from '../reporting/logError'

const guard =
  <Arguments extends unknown[]>(updater: (...args: Arguments) => void) =>
  (...args: Arguments): void => {
    try {
      updater(...args)
    } catch (failure) {
      logError('update', 'updater', 'GraphQLEnvironment', failure)
    }
  }

/**
 * Reports the error of an updater, and goes on. Relay would run a failed updater again with every later change, and the
 * record store would take in no more changes.
 */
export class GuardedEnvironment extends Environment {
  override commitUpdate(updater: Parameters<Environment['commitUpdate']>[0]) {
    super.commitUpdate(guard(updater))
  }

  override executeMutation(config: Parameters<Environment['executeMutation']>[0]) {
    const { updater, optimisticUpdater } = config
    return super.executeMutation({
      ...config,
      updater: updater && guard(updater),
      optimisticUpdater: optimisticUpdater && guard(optimisticUpdater),
    })
  }
}
