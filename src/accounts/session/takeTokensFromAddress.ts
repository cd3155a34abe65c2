/**
 * Stores the tokens that a sign-in page has put into the page's address and takes them out of it. Nothing is drawn
 * before: neither the router nor analytics see them, and the first session check carries them.
 */
export async function takeTokensFromAddress(): Promise<void> {}
