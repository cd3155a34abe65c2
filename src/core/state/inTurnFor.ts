import { memoize } from 'es-toolkit'
import { createSerialQueue } from './createSerialQueue'

/**
 * Saves the changes to one thing one after the other. A photo can take long to upload, and its request has all other
 * fields as well. When it arrives, it must not undo what somebody has saved since.
 */
export const inTurnFor = memoize((_id: string) => createSerialQueue())
