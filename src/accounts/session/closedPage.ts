/**
 * The page at which the app has closed to somebody. The next person must not begin there, but may follow a link to the same
 * address. So what is marked is the entry in the tab's history.
 */
export const closedPage = {
  mark: (): void => window.history.replaceState({ ...window.history.state, isClosed: true }, ''),
  isPresent: (): boolean => window.history.state?.isClosed === true,
}
