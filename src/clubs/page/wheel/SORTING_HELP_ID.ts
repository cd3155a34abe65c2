/** The id of the element that tells people who don't see the wheel how to move a group. */
export const SORTING_HELP_ID = 'club-sorting-help'
