import { isEqual } from 'es-toolkit'
import { useState } from 'react'

/**
 * Returns the earlier object for as long as new ones are equal to it. Whatever depends on it then stays the same as
 * well, such as a context's value and everything that reads it.
 */
export function useStableValue<Value extends object>(value: Value): Value {
  const [kept, setKept] = useState(value)
  if (isEqual(kept, value)) return kept
  setKept(value)
  return value
}
