let preventers = 0

/**
 * Keeps the page from reloading by itself until the returned function is called, so that nobody loses unsaved work.
 * Code whose files are gone fails to load instead, and an update waits for the next opportunity.
 */
export function preventReload(): () => void {
  preventers += 1
  return () => {
    preventers -= 1
  }
}

export const isReloadPrevented = (): boolean => preventers > 0
