/** The element that tells those who don't see the wheel how to move a group. */
export const SORTING_HELP_ID = 'club-sorting-help'
