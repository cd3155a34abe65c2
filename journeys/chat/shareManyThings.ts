import type { Backend } from '../../backend/createBackend'

/** Adds 100 cards of shared things to the end of the conversation "Odds and ends". Returns the first one's id. */
export function shareManyThings({ data }: Backend): string {
  const past = data.messages.get('odds-and-ends')
  const cards = past.filter(
    ({ isHiddenByServer, metadata }) =>
      // Things that the backend refuses to describe are requested every time.
      !isHiddenByServer && !('markdown' in metadata) && metadata.activityReminderId !== 'deleted-long-ago',
  )
  const last = BigInt(past.at(-1)!.messageId)
  const shared = Array.from({ length: 100 }, (_, index) => ({
    ...cards[index % cards.length]!,
    id: `shared-${index}`,
    messageId: String(last + BigInt(index + 1)),
  }))
  past.push(...shared)
  return shared[0]!.messageId
}
