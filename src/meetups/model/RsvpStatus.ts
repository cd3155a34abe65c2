/** A person's answer to a meetup. People who have not answered have no status. */
export const RsvpStatus = {
  ACCEPTED: 'ACCEPTED',
  DECLINED: 'DECLINED',
  CHECKED_IN: 'CHECKED_IN',
} as const

export type RsvpStatus = keyof typeof RsvpStatus

/** Includes people who have checked in. */
export const isAttending = (status: string | null | undefined): boolean =>
  status === RsvpStatus.ACCEPTED || status === RsvpStatus.CHECKED_IN
