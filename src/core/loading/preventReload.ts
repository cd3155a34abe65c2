let preventers = 0

/**
 * Until the returned function is called, the page does not reload by itself: the person would lose their unsaved work.
 * Code whose files are missing fails instead, and an update waits for the next time.
 */
export function preventReload(): () => void {
  preventers += 1
  return () => {
    preventers -= 1
  }
}

export const isReloadPrevented = (): boolean => preventers > 0
