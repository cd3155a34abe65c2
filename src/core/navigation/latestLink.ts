/**
 * The address that a link or a notification has opened since the person last left the app; empty if there is none. The
 * page's own address no longer has the URL action.
 */
export const latestLink = { route: '' }
