import type { MeetupFormData } from './MeetupFormData'

/** The fields of the form that each mutation for saving a meetup takes. */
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
