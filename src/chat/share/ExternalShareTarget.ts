/** Where a link can be shared outside the app. */
export const ExternalShareTarget = {
  SMS: 'SMS',
  WHATSAPP: 'WHATSAPP',
  LINE: 'LINE',
  TELEGRAM: 'TELEGRAM',
  COPY: 'COPY',
} as const

export type ExternalShareTarget = keyof typeof ExternalShareTarget
