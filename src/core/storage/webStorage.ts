/** Browsers may refuse storage, or throw when it is accessed, and a device may be full. The app runs without it. */
const attempt = <Result>(use: () => Result): Result | null => {
  try {
    return use()
  } catch {
    return null
  }
}

const areas = { local: () => localStorage, session: () => sessionStorage }

/** Local or session storage. Where it is not available, reading gives null and writing does nothing. */
export const webStorage = (area: keyof typeof areas) => ({
  get: (key: string): string | null => attempt(() => areas[area]().getItem(key)),
  set: (key: string, text: string): void => void attempt(() => areas[area]().setItem(key, text)),
  remove: (key: string): void => void attempt(() => areas[area]().removeItem(key)),
})
