/** Marks the list that scrolls in a drawer's content. Its value says nothing. */
export const UI_DRAWER_SCROLL_PARENT_ATTRIBUTE = 'data-attr-ui-drawer-scroll-parent'
