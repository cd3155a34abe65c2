import { BaseStorage } from './BaseStorage'

class DraftStorage extends BaseStorage<Record<string, string>> {
  /** An empty text is forgotten. */
  keep(place: string, text: string): void {
    if (text === (this.get(place) ?? '')) return
    if (text) this.set(place, text)
    else this.remove(place)
  }
}

/**
 * The texts that somebody has begun, by where they belong. Phones close an app that is out of sight. They wait for their
 * writer even if the session ends, but not for anybody else.
 */
export const DraftStore = new DraftStorage('DraftStore')
