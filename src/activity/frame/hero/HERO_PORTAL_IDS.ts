/** Elements of the hero in which others draw. */
export const AC_HERO_INFO_PORTAL_ID = 'ac-hero-container-info-portal'
export const AC_HERO_ACTIONS_PORTAL_ID = 'ac-hero-container-actions-portal'
