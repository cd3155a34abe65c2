/** What stands for a name that has no picture. It can be an emoji, which is longer than one character of a text. */
export const getInitial = (name: string | null | undefined): string =>
  Array.from(name ?? '')[0]?.toUpperCase() ?? ''
