/**
 * What pages report while there is no network. Which of it they do depends on what was still on its way when the network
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
