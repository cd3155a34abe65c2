/** The links that are being looked up. The phone tells of each once, so the app must not start anew meanwhile. */
export const linksInProgress = new Set<string>()
