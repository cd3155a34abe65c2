/** Browsers may refuse storage, even its mention, and a device may be full. The page then goes on without. */
const attempt = <Result>(use: () => Result): Result | null => {
  try {
    return use()
  } catch {
    return null
  }
}

const areas = { local: () => localStorage, session: () => sessionStorage }

/** Local or session storage where it is to be had; else nothing is ever found, and nothing kept. */
export const webStorage = (area: keyof typeof areas) => ({
  get: (key: string): string | null => attempt(() => areas[area]().getItem(key)),
  set: (key: string, text: string): void => void attempt(() => areas[area]().setItem(key, text)),
  remove: (key: string): void => void attempt(() => areas[area]().removeItem(key)),
})
