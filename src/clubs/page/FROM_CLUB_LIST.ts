/** The state of an address to which the list of groups has led. Closing the group's page is then a step back. */
export const FROM_CLUB_LIST = { isFromClubList: true }
