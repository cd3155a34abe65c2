/** The links that are being looked up. The phone reports each link only once, so the app must not restart meanwhile. */
export const linksInProgress = new Set<string>()
