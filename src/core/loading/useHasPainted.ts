import { useEffect, useState } from 'react'

/** False until the component has been on screen. For heavy parts that would hold up the text beside them. */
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
