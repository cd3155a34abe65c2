/**
 * The navigation state of a page that closes by a step back. The history entry before it is what should show then: the
 * list that the person has opened it from, or where they were when they followed a link.
 */
export const LEAVE_BY_STEP_BACK = { leaveByStepBack: true }
