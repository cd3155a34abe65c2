import { TimeMs } from '@/core/time/TimeMs'

const MAX_ADDRESSES = 500
const MAX_AGE_MS = 20 * TimeMs.MINUTE

/** When each picture was last marked as loaded, the oldest first. */
const loadedAt = new Map<string, number>()

/** A picture that loaded a while ago is drawn at once, without a loading state. */
export const isImageUrlLoaded = (url: string): boolean =>
  Date.now() - (loadedAt.get(url) ?? Number.NEGATIVE_INFINITY) <= MAX_AGE_MS

export function markImageUrlLoaded(url: string): void {
  // A data URL is the picture itself, which would stay in memory.
  if (url.startsWith('data:')) return
  loadedAt.delete(url)
  loadedAt.set(url, Date.now())
  if (loadedAt.size > MAX_ADDRESSES) loadedAt.delete(loadedAt.keys().next().value!)
}
