/** Keys under which the backend remembers what a person has seen or answered. */
export const InteractionHistoryKey = {
  ONBOARDING_OFFICIAL_CLUB: 'onboarding-official-club',
  ONBOARDING_OFFICIAL_CLUB_OBRINTH: 'onboarding-official-club-obrinth',
  ONBOARDING_OFFICIAL_CLUB_MRL: 'onboarding-official-club-mrl',
  MRL_EMBED_WELCOME: 'mrl-embed-welcome',
  DONT_SHOW_FLARE_NOTIFICATION_MODAL: 'dont-show-flare-notifications-modal',
  HAS_SEEN_FLARE_CHAT_MODAL: 'has_seen_flare_chat_modal',
  HAS_SEEN_CA_CL_MODAL: 'has_seen_ca_cl_modal',
  ONBOARDING_MRL_EXPERIMENT_ONE: 'onboarding-mrl-experiment-one',
  ONBOARDING_ACTIVITY_CENTER: 'onboarding_activity_center',
  DONT_SHOW_TEAM_UP_HOST_INSTRUCTION_DIALOG: 'dont-show-team_up-host-instruction-dialog',
  DONT_SHOW_NOTIFY_EVERYONE_DIALOG: 'dont-show-notify-everyone-dialog',
  EMAIL_NOTIFICATIONS: 'email-notifications',
  PUSH_NOTIFICATIONS: 'push-notifications',
} as const

/** The key of something that is remembered separately for each record, such as "realityChannelVisited:7". */
export const joinInteractionKey = (prefix: string, id: string): string => `${prefix}:${id}`
