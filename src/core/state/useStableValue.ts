import { isEqual } from 'es-toolkit'
import { useState } from 'react'

/**
 * Returns the earlier object for as long as the new ones are equal to it. Whatever depends on it then stays the same,
 * too, such as the value of a context and all that reads it.
 */
export function useStableValue<Value extends object>(value: Value): Value {
  const [kept, setKept] = useState(value)
  if (isEqual(kept, value)) return kept
  setKept(value)
  return value
}
