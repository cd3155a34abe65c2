/** Marks what the tour for newcomers points at. */
export const SPOTLIGHT_ID_ATTRIBUTE = 'data-qm-spotlight-id'
