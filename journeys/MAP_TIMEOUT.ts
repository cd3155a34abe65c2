/** How long to wait for what a map shows: without a graphics card, it is slow to draw. */
export const MAP_TIMEOUT = { timeout: 45_000 }
