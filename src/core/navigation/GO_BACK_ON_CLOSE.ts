/**
 * The navigation state of a page that closes by a step back. The history entry before it must be what people should see
 * then: the list from which they opened the page, or where they were when they followed a link.
 */
export const GO_BACK_ON_CLOSE = { goBackOnClose: true }
