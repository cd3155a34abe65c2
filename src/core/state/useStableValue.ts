import { isEqual } from 'es-toolkit'
import { useState } from 'react'

/**
 * The earlier object for as long as each new one says the same. What is made of it then stays too, such as the value
 * of a context and all that reads it.
 */
export function useStableValue<Value extends object>(value: Value): Value {
  const [kept, setKept] = useState(value)
  if (isEqual(kept, value)) return kept
  setKept(value)
  return value
}
