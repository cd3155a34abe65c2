/** The ids of elements in the hero that other components draw into with a portal. */
export const AC_HERO_INFO_PORTAL_ID = 'ac-hero-container-info-portal'
export const AC_HERO_ACTIONS_PORTAL_ID = 'ac-hero-container-actions-portal'
