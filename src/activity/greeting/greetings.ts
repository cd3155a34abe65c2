import { joinInteractionKey } from '@/accounts/interactions/InteractionHistoryKey'

type HasId = { readonly id: string }

interface Channel<Announcement> extends HasId {
  readonly welcomeBanner?: { readonly title?: string | null } | null
  readonly sources: readonly { readonly announcements?: readonly Announcement[] | null }[]
}

/** What a channel shows to a person who opens it. */
export interface Greeting<Announcement> {
  hasBanner: boolean
  announcement: Announcement | undefined
}

export const getBannerKey = ({ id }: HasId) => joinInteractionKey('welcomeBannerAcknowledged', id)
export const getAnnouncementKey = ({ id }: HasId) => joinInteractionKey('announcementAcknowledged', id)

/** Finds what the person has not seen yet. After a switch from another channel, it returns only one of the two. */
export function findGreeting<Announcement extends HasId>(
  channel: Channel<Announcement>,
  hasSeen: (key: string) => boolean,
  isSwitch: boolean,
): Greeting<Announcement> {
  const hasBanner = Boolean(channel.welcomeBanner?.title) && !hasSeen(getBannerKey(channel))
  const announcements = channel.sources.flatMap(({ announcements }) => announcements ?? [])
  const unseen = announcements.find((announcement) => !hasSeen(getAnnouncementKey(announcement)))
  return { hasBanner, announcement: hasBanner && isSwitch ? undefined : unseen }
}
