/** The contents of whose appeals the app can tell the result. Each is also the key of what the content is called. */
export const AppealContentType = {
  POST: 'POST',
  EVENT: 'EVENT',
  CLUB_CHANNEL: 'CLUB_CHANNEL',
  IMAGE: 'IMAGE',
  CLUB: 'CLUB',
  TEXT_MESSAGE: 'TEXT_MESSAGE',
} as const

export type AppealContentType = keyof typeof AppealContentType
