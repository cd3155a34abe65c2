import type { Environment } from 'relay-runtime'

/**
 * For values that belong to a session. The returned function gives each session its own, created on first use, so that
 * nothing of one person reaches the next.
 */
export function perSession<Value extends object>(
  create: (environment: Environment) => Value,
): (environment: Environment) => Value {
  const values = new WeakMap<Environment, Value>()
  return (environment) => {
    const value = values.get(environment) ?? create(environment)
    values.set(environment, value)
    return value
  }
}
