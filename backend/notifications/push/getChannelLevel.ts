import type { BackendData } from '../../subjects'

/**
 * Which messages somebody wants to be notified of: "all" in conversations, "mentions" in the text channels of groups,
 * or what they have chosen there.
 */
export function getChannelLevel(
  { chat, clubMembers }: BackendData,
  personId: string,
  channelId: string,
  clubId?: string,
): string {
  const { channelLevels, mutedChannelIds } = chat.byPerson.get(personId)
  const ofClub = clubMembers.byPerson.get(personId).clubSettings[clubId ?? '']
  if (mutedChannelIds.includes(channelId) || ofClub?.isMuted) return 'none'
  if (!clubId) return 'all'
  const chosen = [channelLevels[channelId], ofClub?.notificationSetting]
  return chosen.find((level) => level && level !== 'unset') ?? 'mentions'
}
