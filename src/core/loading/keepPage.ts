let keepers = 0

/**
 * Until the returned function is called, the page does not reload by itself for code that is gone: a person would lose
 * what they have made on it. What needs the code fails instead.
 */
export function keepPage(): () => void {
  keepers += 1
  return () => {
    keepers -= 1
  }
}

export const isPageKept = (): boolean => keepers > 0
