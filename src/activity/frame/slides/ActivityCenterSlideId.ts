/** The pages that slide in over the list of activities. */
export const ActivityCenterSlideId = {
  MRL_COMMUNITY_EVENTS: 'mrl_community_events',
  MRL_REALITY_CHANNEL_SETTINGS: 'mrl_reality_channel_settings',

  // Each is drawn by the section that opens it, in an `ActivityCenterSlidePortal`.
  VIEW_ALL_POSTS: 'activity-center-view-all-posts',
  VIEW_ALL_MEETUPS: 'activity-center-view-all-meetups',
  VIEW_ALL_GROUPS: 'activity-center-view-all-groups',
  VIEW_ALL_MY_MEETUPS: 'activity-center-view-my-meetups',
} as const

export type ActivityCenterSlideId = (typeof ActivityCenterSlideId)[keyof typeof ActivityCenterSlideId]
