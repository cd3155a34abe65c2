import type { Channel } from '../chat/chat'
import { canRead } from '../chat/getMyChannel'
import { topicsOfChannel } from '../chat/topicsOfChannel'
import { topicOfClub } from '../clubs/Club'
import { canLookInto } from '../clubs/findClub'
import { canSeeMeetup } from '../meetups/findMeetup'
import { topicOfMeetup } from '../meetups/Meetup'
import type { BackendData } from '../subjects'

/**
 * Sends what happens in a conversation, in a club or at a meetup only to those who may know it, whoever else has learned the
 * topics.
 */
export function guardTopics(data: BackendData): void {
  const { chat, clubs, meetups, realtime } = data
  realtime.mayHear = (person, topicId) => {
    const isAbout = ({ id }: Channel) => Object.values(topicsOfChannel(id)).includes(topicId)
    const conversation = chat.channels.find(isAbout)
    if (conversation) return canRead(conversation, person)
    for (const club of clubs)
      if (topicOfClub(club) === topicId || club.channels.some(isAbout)) return canLookInto(club, person)
    for (const meetup of meetups.known.values())
      if (meetup.isPrivate && topicOfMeetup(meetup) === topicId) return canSeeMeetup(data, meetup, person)
    return true
  }
}
