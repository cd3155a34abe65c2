let preventers = 0

/**
 * Until the returned function is called, the page does not reload by itself for code that is gone: a person would lose
 * what they have made on it. What needs the code fails instead.
 */
export function preventReload(): () => void {
  preventers += 1
  return () => {
    preventers -= 1
  }
}

export const isReloadPrevented = (): boolean => preventers > 0
