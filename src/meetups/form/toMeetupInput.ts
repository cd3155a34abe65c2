import type { MeetupFormData } from './MeetupFormData'

/** What each mutation that saves a meetup takes of the form. */
export const toMeetupInput = (meetup: MeetupFormData) => ({
  name: meetup.name,
  details: meetup.details,
  eventTime: meetup.dateTime,
  eventEndTime: meetup.endDateTime,
  address: meetup.location?.name ?? '',
  placeId: meetup.location?.placeId,
  userIds: meetup.userIds,
  allInvited: meetup.allInvited,
  createdByCommunityAmbassador: meetup.hostedByCommunityAmbassador,
  quillmarLiveEventId: meetup.quillmarLiveEventId,
  discordChannelId: meetup.discordChannelId,
  commentsPermissions: meetup.commentsPermissions,
})
