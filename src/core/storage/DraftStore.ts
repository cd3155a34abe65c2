import { BaseStorage } from './BaseStorage'

class DraftStorage extends BaseStorage<Record<string, string>> {
  /** An empty text removes the draft. */
  keep(place: string, text: string): void {
    if (text === (this.get(place) ?? '')) return
    if (text) this.set(place, text)
    else this.remove(place)
  }
}

/**
 * Texts that somebody has started to write, by where they belong. Phones close apps that are out of sight. The drafts
 * wait for their writer even if the session ends, but are not kept for anybody else.
 */
export const DraftStore = new DraftStorage('DraftStore')
