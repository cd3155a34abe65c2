import { memoize } from 'es-toolkit'
import { createSerialQueue } from './createSerialQueue'

/**
 * Does what has the same id one after the other. Forms with a photo save by this: the photo can take long to upload, and
 * its request has all other fields as well. When it arrives, it must not undo what somebody has saved since.
 */
export const inTurnFor = memoize((_id: string) => createSerialQueue())
