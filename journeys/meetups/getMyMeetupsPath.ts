import { encodeActionData } from '../../src/core/navigation/url-actions/actionData'

/** Opens the list of all meetups that the person goes to, and the page of one of them. */
export const getMyMeetupsPath = (eventId = ''): string =>
  `/activity-center?action=showMyMeetups&actionData=${encodeActionData({ eventId })}`
