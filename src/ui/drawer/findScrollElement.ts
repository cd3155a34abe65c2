import { getScrollParent } from '../viewport/getScrollParent'

/** Marks the list that scrolls in a drawer's content. Its value says nothing. */
export const UI_DRAWER_SCROLL_PARENT_ATTRIBUTE = 'data-attr-ui-drawer-scroll-parent'

/** What scrolls, up and down, where a finger has come down in a drawer. */
export const findScrollElement = (touched: Element): Element | null =>
  touched.closest(`[${UI_DRAWER_SCROLL_PARENT_ATTRIBUTE}]`) ?? getScrollParent(touched)
