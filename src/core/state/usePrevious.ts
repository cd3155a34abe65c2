import { useEffect, useRef } from 'react'

/** The value that the component was drawn with before this time. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const previous = useRef<Value>(undefined)
  useEffect(() => {
    previous.current = value
  })
  return previous.current
}
