const MOBILE_WIDTH_PX = 768

/** Whether the public pages look as on a large screen. Chosen when the page loads, and then it stays. */
export const isPublicDesktop = window.innerWidth > MOBILE_WIDTH_PX
