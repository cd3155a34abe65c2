/** Whether an address stays in the app. `//host` and `/\host` lead to another host, also with blanks inside. */
export const isAppPath = (url: string): boolean => /^\/(?![\s\p{Cc}]*[/\\])/u.test(url)
