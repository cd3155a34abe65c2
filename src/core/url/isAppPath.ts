/** Whether an address stays in the app. `//host` and `/\host` lead to another host, even with spaces in between. */
export const isAppPath = (url: string): boolean => /^\/(?![\s\p{Cc}]*[/\\])/u.test(url)
