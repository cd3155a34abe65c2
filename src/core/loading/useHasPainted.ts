import { useEffect, useState } from 'react'

/** False until the component has been on screen: for heavy parts that would keep the words beside them waiting. */
export function useHasPainted(): boolean {
  const [hasPainted, setHasPainted] = useState(false)
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    // The browser paints right after this, and the timer runs after that.
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setHasPainted(true))
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
    }
  }, [])
  return hasPainted
}
