/** Joins the classes of an element, leaving out those that are missing. */
export const classNames = (...names: (string | false | undefined)[]): string =>
  names.filter(Boolean).join(' ')
