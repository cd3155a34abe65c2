import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import type { Person } from '../accounts/people'
import { signedIn } from '../accounts/signedIn'
import { Refusal } from '../graphql/Refusal'
import type { Fields } from '../graphql/resolveFields'
import type { BackendData } from '../subjects'
import { getMeetup } from './findMeetup'
import { isOver, type Meetup, topicOfMeetup } from './Meetup'

/** Whoever looks at the meetup fetches anew what they see of it, but for `except`. */
export const publishChange = ({ realtime }: BackendData, meetup: Meetup, except?: Person): void =>
  realtime.publish(
    topicOfMeetup(meetup),
    { action: PushJsonAction.MEETUP_UPDATED, actionData: { eventId: meetup.id } },
    { except },
  )

/** On the game's own map, people may come to a public group's meetups without joining it. */
const GROUP_FREE_FLAG = 'game_map_enable_group_free_check_in'

export const attendanceMutations: Fields['Mutation'] = {
  joinEvent(_source, { input }, context) {
    const me = signedIn(context)
    const { data } = context
    const event = getMeetup(data, input.eventId)
    if (isOver(event)) throw new Refusal('The meetup is over')
    const club = data.clubs.find(({ id }) => id === event.clubId)
    const isFree = !club || (!club.isPrivate && me.featureFlags.includes(GROUP_FREE_FLAG))
    if (!isFree && !club.memberIds.includes(me.id))
      throw new Refusal('The meetup is for members of its group')
    if (event.answers.get(me.id) !== 'CHECKED_IN') event.answers.set(me.id, 'ACCEPTED')
    publishChange(data, event)
    return { event }
  },
  leaveEvent(_source, { input }, context) {
    const me = signedIn(context)
    const event = getMeetup(context.data, input.eventId)
    if (isOver(event)) throw new Refusal('The meetup is over')
    event.answers.set(me.id, 'DECLINED')
    publishChange(context.data, event)
    return { event }
  },
  markMeetupsSeen(_source, { input }, context) {
    const me = signedIn(context)
    for (const id of input.meetupIds) getMeetup(context.data, id).seenBy.add(me.id)
    return { success: true }
  },
}
