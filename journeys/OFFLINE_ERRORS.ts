/**
 * Errors that pages may report while there is no network. Which ones appear depends on what was still loading when it
 * went.
 */
export const OFFLINE_ERRORS: readonly RegExp[] = [
  /INTERNET_DISCONNECTED/,
  /Failed to fetch/,
  /Unable to preload/,
  /dynamically imported module/,
  /Worker failed to load/,
  /network error/,
  /brought no data/,
  /something went wrong/,
  /push ?gateway/i,
]
