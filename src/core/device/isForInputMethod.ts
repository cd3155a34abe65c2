/** Safari ends a word before it sends the key for that, and then only says so by this code. */
const INPUT_METHOD_KEY = 229

/** Whether a key was pressed for an input method that is composing a word, and so means nothing else. */
export const isForInputMethod = ({ isComposing, keyCode }: KeyboardEvent): boolean =>
  isComposing || keyCode === INPUT_METHOD_KEY
