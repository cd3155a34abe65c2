const MOBILE_WIDTH_PX = 768

/** Whether the public pages use the layout for large screens. Decided when the page loads, and never changed. */
export const isPublicDesktop = window.innerWidth > MOBILE_WIDTH_PX
