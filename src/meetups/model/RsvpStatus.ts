/** What somebody has answered to a meetup. Who has said nothing has none. */
export const RsvpStatus = {
  ACCEPTED: 'ACCEPTED',
  DECLINED: 'DECLINED',
  CHECKED_IN: 'CHECKED_IN',
} as const

export type RsvpStatus = keyof typeof RsvpStatus

/** Whoever has checked in comes, too. */
export const isAttending = (status: string | null | undefined): boolean =>
  status === RsvpStatus.ACCEPTED || status === RsvpStatus.CHECKED_IN
