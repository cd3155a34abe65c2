export const KEEPS_DRAWER_STILL_ATTRIBUTE = 'data-keeps-drawer-still'

/** For an element of a drawer's content that people scroll or write in. A finger or mouse there never moves the drawer. */
export const KEEPS_DRAWER_STILL = { [KEEPS_DRAWER_STILL_ATTRIBUTE]: true }
