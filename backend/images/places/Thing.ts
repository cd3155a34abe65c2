import type { Shape } from '../paint'
import type { Colours } from './colours'

/** What is drawn for words in a name, in colours that differ from name to name. */
export type Thing = readonly [words: RegExp, draw: (colours: Colours) => Shape[]]
