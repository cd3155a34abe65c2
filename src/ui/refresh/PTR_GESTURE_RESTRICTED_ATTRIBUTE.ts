/** Marks what scrolls sideways: who swipes there does not mean to refresh. Its value says nothing. */
export const PTR_GESTURE_RESTRICTED_ATTRIBUTE = 'data-attr-ptr-gesture-restricted'
