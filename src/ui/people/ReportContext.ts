/** Where a person was met, for reports to moderation. */
export const ReportContext = {
  UNKNOWN: '',
  CLUB_CHAT: 'club-chat',
  CLUB_MEMBERS: 'club-members',
  DM_CHAT: 'dm-chat',
  DM_SETTINGS: 'dm-settings',
  FIND_FRIENDS: 'find-friends',
  GROUP_DM_SETTINGS: 'group-dm-settings',
  MANAGE_FRIENDS: 'manage-friends',
  POI_CHAT: 'poi-chat',
  RAID_LOBBY_CHAT: 'raid-lobby-chat',
  EVENT_ATTENDEE_LIST: 'event_attendee_list',
} as const

export type ReportContext = (typeof ReportContext)[keyof typeof ReportContext]
