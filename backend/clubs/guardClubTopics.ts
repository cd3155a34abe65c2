import { topicsOfChannel } from '../chat/topicsOfChannel'
import type { BackendData } from '../subjects'
import { topicOfClub } from './Club'
import { canLookInto } from './findClub'

/** Sends what happens in a club only to those who may know it, whoever else has learned the topics. */
export function guardClubTopics({ clubs, realtime }: BackendData): void {
  realtime.mayHear = (person, topicId) => {
    for (const club of clubs) {
      if (topicOfClub(club) === topicId) return canLookInto(club, person)
      if (club.channels.some(({ id }) => Object.values(topicsOfChannel(id)).includes(topicId)))
        return canLookInto(club, person)
    }
    return true
  }
}
