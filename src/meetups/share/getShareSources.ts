import { ShareRecipientSource } from '@/chat/share/ShareRecipient'

const { DM, CLUB } = ShareRecipientSource

/** Where a meetup can go: a private one stays in its group. A screen can ask for fewer, in an order of its own. */
export function getShareSources(
  isPrivate: boolean,
  overrides: readonly string[] = [],
): ShareRecipientSource[] {
  const sources = isPrivate ? [CLUB] : [DM, CLUB]
  return overrides.length
    ? overrides.flatMap((name) => sources.find((source) => source === name) ?? [])
    : sources
}
