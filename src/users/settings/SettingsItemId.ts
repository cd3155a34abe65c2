/** The panes of the settings. */
export const SettingsItemId = {
  CONNECTIONS: 'CONNECTIONS',
  EMAIL_NOTIFICATIONS: 'EMAIL_NOTIFICATIONS',
  MANAGE_ACCOUNT: 'MANAGE_ACCOUNT',
} as const

export type SettingsItemId = (typeof SettingsItemId)[keyof typeof SettingsItemId]
