import { ShareRecipientSource } from '@/chat/share/ShareRecipient'

const { DM, CLUB } = ShareRecipientSource

/** With whom a meetup can be shared: a private one only with its group. `overrides` can leave out or reorder these. */
export function getShareSources(
  isPrivate: boolean,
  overrides: readonly string[] = [],
): ShareRecipientSource[] {
  const sources = isPrivate ? [CLUB] : [DM, CLUB]
  return overrides.length
    ? overrides.flatMap((name) => sources.find((source) => source === name) ?? [])
    : sources
}
