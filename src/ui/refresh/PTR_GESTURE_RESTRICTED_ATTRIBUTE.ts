/** Marks what scrolls sideways: a swipe there must not refresh the page. The attribute's value doesn't matter. */
export const PTR_GESTURE_RESTRICTED_ATTRIBUTE = 'data-attr-ptr-gesture-restricted'
