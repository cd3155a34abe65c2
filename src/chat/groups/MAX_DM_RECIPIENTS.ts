/** With the person themselves, a conversation has room for ten. */
export const MAX_DM_RECIPIENTS = 9
