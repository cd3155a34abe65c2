import type { Environment } from 'relay-runtime'

/**
 * For what belongs to a session. The returned function gives each one a value of its own, made when it is first asked for,
 * so that nothing of one person reaches the next.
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
