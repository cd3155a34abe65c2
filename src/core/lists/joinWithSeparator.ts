/** Puts the separator between every two neighbours. */
export const joinWithSeparator = <Item, Separator>(
  items: readonly Item[],
  separator: Separator,
): (Item | Separator)[] => items.flatMap((item, index) => (index ? [separator, item] : [item]))
