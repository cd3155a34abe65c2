/** Marks the list that scrolls in a drawer's content. The attribute's value doesn't matter. */
export const UI_DRAWER_SCROLL_PARENT_ATTRIBUTE = 'data-attr-ui-drawer-scroll-parent'
