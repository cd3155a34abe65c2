/** `end` resolves when the latest sign-in with a provider is over. Until then, the provider's own page covers the app. */
export const latestSignIn: { end?: Promise<void> } = {}
