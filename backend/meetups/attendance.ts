import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import type { Person } from '../accounts/people'
import { requireUser } from '../accounts/requireUser'
import { canLookInto, findClub, findOpenClub } from '../clubs/findClub'
import { Refusal } from '../graphql/Refusal'
import type { Fields } from '../graphql/resolveFields'
import type { Context } from '../subject'
import type { BackendData } from '../subjects'
import { canSeeMeetup, findVisibleMeetup, getMeetup } from './findMeetup'
import { type Answer, isOpenForCheckIn, isOver, type Meetup, topicOfMeetup } from './Meetup'

/** Tells the apps that show the meetup to load it again. */
export const publishChange = ({ realtime }: BackendData, meetup: Meetup): void =>
  realtime.publish(topicOfMeetup(meetup), PushJsonAction.MEETUP_UPDATED, {})

/** With this flag, people can come to the meetups of a public group without joining it. */
const GROUP_FREE_FLAG = 'game_map_enable_group_free_check_in'

/** Throws if the meetup is only for members of its group, or if the group has banned the person. */
export function checkIsOpenTo({ data }: Context, { clubId }: Meetup, me: Person): void {
  const club = findClub(data, clubId)
  const isFree =
    !club || (!club.isPrivate && canLookInto(club, me) && me.featureFlags.includes(GROUP_FREE_FLAG))
  if (!isFree && !club.memberIds.includes(me.id)) throw new Refusal('The meetup is for members of its group')
}

/** Whether the caller may know who is coming: the guests of a private club's meetup are in that club. */
export function canSeeGuests(context: Context, meetup: Meetup): boolean {
  const { data, caller } = context
  const { clubId, answers } = meetup
  const isInClub =
    !findClub(data, clubId)?.isPrivate ||
    answers.has(caller?.id ?? '') ||
    findOpenClub(context, clubId) !== null
  return isInClub && canSeeMeetup(data, meetup, caller)
}

/** Takes a person whom a group bans off the guest lists of its meetups, which show who comes and where the host is. */
export function removeGuest(data: BackendData, clubId: string, personId: string): void {
  for (const meetup of data.meetups.known.values()) {
    const isAhead = !isOver(meetup) || isOpenForCheckIn(meetup)
    if (meetup.clubId === clubId && isAhead && meetup.answers.delete(personId)) publishChange(data, meetup)
  }
}

/** Somebody who has checked in stays checked in, whatever they answer later. */
function answer({ data }: Context, event: Meetup, { id }: Person, answer: Answer): void {
  if (isOver(event)) throw new Refusal('The meetup is over')
  if (event.answers.get(id) !== 'CHECKED_IN') event.answers.set(id, answer)
  publishChange(data, event)
}

export const attendanceMutations: Fields['Mutation'] = {
  joinEvent(_source, { input }, context) {
    const me = requireUser(context)
    const event = getMeetup(context, input.eventId)
    checkIsOpenTo(context, event, me)
    answer(context, event, me, 'ACCEPTED')
    return { event }
  },
  leaveEvent(_source, { input }, context) {
    const me = requireUser(context)
    const event = getMeetup(context, input.eventId)
    answer(context, event, me, 'DECLINED')
    return { event }
  },
  markMeetupsSeen(_source, { input }, context) {
    const me = requireUser(context)
    // Some may have been deleted in the meantime.
    for (const id of input.meetupIds) findVisibleMeetup(context, id)?.seenBy.add(me.id)
    return { success: true }
  },
}
