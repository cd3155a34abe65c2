let returns = 0

// The first listener of all: whoever listens later finds the new number.
window.addEventListener('online', () => {
  returns += 1
})

/** How often the device has come back online since the app began. */
export const countNetworkReturns = () => returns

export function onNetworkReturn(act: () => void): () => void {
  window.addEventListener('online', act)
  return () => window.removeEventListener('online', act)
}

export const nextNetworkReturn = (): Promise<void> =>
  new Promise((resolve) => {
    const stop = onNetworkReturn(() => {
      stop()
      resolve()
    })
  })
