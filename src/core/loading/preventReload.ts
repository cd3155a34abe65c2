let preventers = 0

/**
 * Until the returned function is called, the page does not reload by itself when code files are missing: the person
 * would lose their unsaved work. Whatever needs the code fails instead.
 */
export function preventReload(): () => void {
  preventers += 1
  return () => {
    preventers -= 1
  }
}

export const isReloadPrevented = (): boolean => preventers > 0
