const listeners = new Set<() => void>()

let returns = 0

/** Call it when what has failed out of reach may work again. */
export function announceNetworkReturn(): void {
  returns += 1
  for (const act of [...listeners]) act()
}

window.addEventListener('online', announceNetworkReturn)

/**
 * How often the network has come back since the app began: the device is online again, or the backend answers after it
 * had been out of reach.
 */
export const countNetworkReturns = () => returns

export function onNetworkReturn(act: () => void): () => void {
  // The same function may listen twice.
  const listener = () => act()
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export const nextNetworkReturn = (): Promise<void> =>
  new Promise((resolve) => {
    const stop = onNetworkReturn(() => {
      stop()
      resolve()
    })
  })
