/** `end` resolves when the latest sign-in with a provider is over, or its dialog was closed. */
export const latestSignIn: { end?: Promise<void> } = {}
