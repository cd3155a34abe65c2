/** The kinds of content for which the app shows the results of appeals. Each is also the key of the content's name. */
export const AppealContentType = {
  POST: 'POST',
  EVENT: 'EVENT',
  CLUB_CHANNEL: 'CLUB_CHANNEL',
  IMAGE: 'IMAGE',
  CLUB: 'CLUB',
  TEXT_MESSAGE: 'TEXT_MESSAGE',
} as const

export type AppealContentType = keyof typeof AppealContentType
