import { findChannelFor } from '../chat/getMyChannel'
import { findChannelId } from '../chat/topicsOfChannel'
import { topicOfClub } from '../clubs/Club'
import { canLookInto } from '../clubs/findClub'
import { canSeeMeetup } from '../meetups/findMeetup'
import { topicOfMeetup } from '../meetups/Meetup'
import type { BackendData } from '../subjects'

/**
 * Makes sure that only people who may know hear what happens in a conversation, in a club or at a meetup, even if
 * others have learned the topics.
 */
export function guardTopics(data: BackendData): void {
  const { clubs, meetups, realtime } = data
  realtime.mayReceive = (person, topicId) => {
    const channelId = findChannelId(topicId)
    if (channelId) return findChannelFor(data, person, channelId) !== null
    for (const club of clubs) if (topicOfClub(club) === topicId) return canLookInto(club, person)
    for (const meetup of meetups.known.values())
      if (meetup.isPrivate && topicOfMeetup(meetup) === topicId) return canSeeMeetup(data, meetup, person)
    return true
  }
}
