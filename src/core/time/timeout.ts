/** Never resolves, and rejects after the given time. For use in a `Promise.race`. */
export const timeout = (milliseconds: number, label: string): Promise<never> =>
  new Promise((_, reject) => {
    setTimeout(() => reject(new Error(`${label}: ${milliseconds}`)), milliseconds)
  })

export const delay = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => {
    setTimeout(resolve, milliseconds)
  })
