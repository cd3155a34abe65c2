import { joinInteractionKey } from '@/accounts/interactions/InteractionHistoryKey'

type HasId = { readonly id: string }

interface Channel<Announcement> extends HasId {
  readonly welcomeBanner?: { readonly title?: string | null } | null
  readonly sources: readonly { readonly announcements?: readonly Announcement[] | null }[]
}

/** What a channel has to say to somebody who comes there. */
export interface Greeting<Announcement> {
  hasBanner: boolean
  announcement: Announcement | undefined
}

export const getBannerKey = ({ id }: HasId) => joinInteractionKey('welcomeBannerAcknowledged', id)
export const getAnnouncementKey = ({ id }: HasId) => joinInteractionKey('announcementAcknowledged', id)

/** Both are shown once. Who comes from another channel sees one of them at a time, the banner first. */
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
