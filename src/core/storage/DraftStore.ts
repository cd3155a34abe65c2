import { BaseStorage } from './BaseStorage'

class DraftStorage extends BaseStorage<Record<string, string>> {
  /** An empty text removes the draft. */
  keep(key: string, text: string): void {
    if (text === (this.get(key) ?? '')) return
    if (text) this.set(key, text)
    else this.remove(key)
  }

  /** Removes what a person has written. Their id is one of the words in its key. */
  forgetAll(writerId: string): void {
    for (const key of Object.keys({ ...this.getStore() }))
      if (key.split(' ').includes(writerId)) this.remove(key)
  }
}

/**
 * Texts that somebody has started to write, by whose they are and where they belong. Phones close apps that are out of
 * sight. The drafts wait until their writer logs out, also while somebody else uses the device.
 */
export const DraftStore = new DraftStorage('DraftStore')
