import { DeepLinkQueryKey } from '@/core/navigation/deep-links/DeepLinkQueryKey'

/** The values of a link, by the names of `DeepLinkQueryKey`. Anybody can write a link, so they can be anything. */
export type DeepLinkParams = Partial<Record<keyof typeof DeepLinkQueryKey, string>>

const NAMES = new Map<string, string>(Object.entries(DeepLinkQueryKey).map(([name, key]) => [key, name]))

/** Null when the link is not one of ours. */
export function decodeDeepLinkParams(words: string | undefined): DeepLinkParams | null {
  if (!words) return null
  try {
    const query = new URLSearchParams(atob(words))
    return Object.fromEntries([...query].map(([key, value]) => [NAMES.get(key) ?? key, value.trim()]))
  } catch {
    return null
  }
}
