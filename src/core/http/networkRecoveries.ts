const listeners = new Set<() => void>()

let recoveries = 0

/** Call it when what failed because the network or a server was out of reach may work again. */
export function announceNetworkRecovery(): void {
  recoveries += 1
  for (const act of [...listeners]) act()
}

window.addEventListener('online', announceNetworkRecovery)

/**
 * How often the network has come back since the app started: the device was online again, or the backend answered after
 * being out of reach.
 */
export const countNetworkRecoveries = () => recoveries

export function onNetworkRecovery(act: () => void): () => void {
  // A separate function for each call, so that the same `act` can listen twice.
  const listener = () => act()
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export const nextNetworkRecovery = (): Promise<void> =>
  new Promise((resolve) => {
    const stop = onNetworkRecovery(() => {
      stop()
      resolve()
    })
  })
