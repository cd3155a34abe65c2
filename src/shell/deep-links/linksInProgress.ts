/** The links being looked up. The phone reports each link only once, so the app must not restart in the meantime. */
export const linksInProgress = new Set<string>()
