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
 * Reports an updater that fails, and goes on. Relay would run it again with every later change, and so let none into
 * the record store any more.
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
