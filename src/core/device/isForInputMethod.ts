/**
 * Whether a key was pressed for an input method that is composing a word, and so means nothing else. In Safari,
 * `isComposing` doesn't tell: it is already false when Enter ends the word.
 */
export const isForInputMethod = ({ keyCode }: KeyboardEvent): boolean => keyCode === 229
