/** What moderation has found wrong with a person's names. */
export interface ResetData {
  orvendaId: { isAbuse: boolean; isReset: boolean; hasAcknowledged: boolean }
  displayName: { isAbuse: boolean; isValid: boolean }
}

const IN_ORDER: ResetData = {
  orvendaId: { isAbuse: false, isReset: false, hasAcknowledged: false },
  displayName: { isAbuse: false, isValid: true },
}

/** The app stays closed until the person has chosen new names or acknowledged the reset. */
export const createResetState = (found: {
  orvendaId?: { isAbuse: boolean }
  displayName?: { isAbuse: boolean }
}) => ({
  hasAcknowledgedReset: false,
  resetData: {
    orvendaId: { ...IN_ORDER.orvendaId, ...(found.orvendaId && { isReset: true, ...found.orvendaId }) },
    displayName: {
      ...IN_ORDER.displayName,
      ...(found.displayName && { isValid: false, ...found.displayName }),
    },
  },
})
