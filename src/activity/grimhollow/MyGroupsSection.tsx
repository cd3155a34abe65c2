/** The groups of the game in which the player is. */
export const MyGroupsSection = () => null
