/**
 * The address that a link or a notification has opened since the person last left the app; empty if there is none. It
 * still has the URL action, which the app removes from the page's own address.
 */
export const latestLink = { route: '' }
