/** Addresses that run code or read the device in the app's name, when a person follows them. */
const UNSAFE_SCHEME = /^(javascript|data|vbscript|file|blob):/i

/** The address as browsers read it: without the blanks and control characters that may hide what it is. */
const bare = (url: string): string => url.replace(/[\s\p{Cc}]/gu, '')

/** Whether an address may become a link at all. */
export const isSafeUrl = (url: string): boolean => !UNSAFE_SCHEME.test(bare(url))

/** Makes an absolute address of one that a person wrote. Only letters followed by "://" count as a scheme. */
export const normalizeExternalUrl = (url: string): string =>
  /^[a-z]+:\/\//i.test(url) ? url : `http://${url.replace(/^[/\\]+/, '')}`
