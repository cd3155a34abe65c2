/**
 * The state of an address behind which there already is what should show when its page closes: the list that the person
 * has opened it from, or where they were when they followed a link.
 */
export const LEAVE_BY_STEP_BACK = { leaveByStepBack: true }
