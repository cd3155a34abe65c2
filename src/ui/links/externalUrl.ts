/** Addresses that would run code or read the device in the app's name if a person followed them. */
const UNSAFE_SCHEME = /^(javascript|data|vbscript|file|blob):/i

/** The address as browsers read it: without the spaces and control characters that may hide what it is. */
const bare = (url: string): string => url.replace(/[\s\p{Cc}]/gu, '')

/** Whether an address may become a link at all. */
export const isSafeUrl = (url: string): boolean => !UNSAFE_SCHEME.test(bare(url))

/** Turns an address that a person wrote into an absolute one. Only letters followed by "://" count as a scheme. */
export const normalizeExternalUrl = (url: string): string =>
  /^[a-z]+:\/\//i.test(url) ? url : `http://${url.replace(/^[/\\]+/, '')}`
