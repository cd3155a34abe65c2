/** The panes of the settings. */
export const SettingsItemId = {
  MANAGE_ACCOUNT: 'MANAGE_ACCOUNT',
} as const

export type SettingsItemId = (typeof SettingsItemId)[keyof typeof SettingsItemId]
