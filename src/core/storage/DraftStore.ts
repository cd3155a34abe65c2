import { BaseStorage } from './BaseStorage'

class DraftStorage extends BaseStorage<Record<string, string>> {
  /** An empty text removes the draft. */
  keep(place: string, text: string): void {
    if (text === (this.get(place) ?? '')) return
    if (text) this.set(place, text)
    else this.remove(place)
  }

  /** Removes what a person has written. Their id is one of the words in its place. */
  forgetAll(writerId: string): void {
    for (const place of Object.keys({ ...this.getStore() }))
      if (place.split(' ').includes(writerId)) this.remove(place)
  }
}

/**
 * Texts that somebody has started to write, by whose they are and where they belong. Phones close apps that are out of
 * sight. The drafts wait until their writer logs out, also while somebody else uses the device.
 */
export const DraftStore = new DraftStorage('DraftStore')
