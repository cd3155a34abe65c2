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
 * The texts that somebody has begun, by whose they are and where they belong. Phones close an app that is out of sight.
 * A logout empties it.
 */
export const DraftStore = new DraftStorage('DraftStore')
