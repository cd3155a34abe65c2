import { messageIdFromTime } from '../../../src/chat/core/message/messageId'
import { createStoredMessage, writeMessage } from '../../chat/messages/StoredMessage'
import { createClub } from '../../clubs/Club'
import { createComment } from '../../meetups/comments/Comment'
import { createMeetup } from '../../meetups/Meetup'
import { createRemovedContent, type RemovedContent, type RemovedMessage } from './RemovedContent'

const HOUR_MS = 3_600_000

const createPost = (authorId: string, name: string, body: string, hoursAgo = 0) => {
  const id = `${authorId}-${name}`
  return {
    id,
    createdAt: new Date(Date.now() - hoursAgo * HOUR_MS).toISOString(),
    photoIds: [`places/${id}`],
    body,
    authorId,
  }
}

function createMessage(authorId: string, text: string): RemovedMessage {
  const sentAt = Date.now() - 30 * HOUR_MS
  const id = messageIdFromTime(sentAt)
  return { id, message: createStoredMessage(id, authorId, writeMessage(text, { sentAt })) }
}

/** Its owner saw the removal long ago, and appealed. */
const createDecided = (ownerId: string, reason: string, name: string, body: string): RemovedContent => ({
  ...createRemovedContent(ownerId, 'POST', reason, createPost(ownerId, name, body, 90)),
  hasAcknowledged: true,
  hasBeenAppealed: true,
})

/** Greta's posts, something of each kind from Lena, and things about which others have appealed. */
export function createRemovedContents(): RemovedContent[] {
  const club = createClub('Free coins for everybody who joins before Sunday', 12, {
    id: 'free-coins',
    creatorId: 'lena',
  })
  const channel = { ...club.channels[0]!, id: 'free-coins-no-newcomers', name: 'No newcomers' }
  const meetup = createMeetup({
    id: 'account-market',
    name: 'Account market: buy and sell',
    creatorId: 'lena',
    photoId: 'places/account-market',
  })
  const about = { entityId: meetup.id, entityType: 'event' } as const
  return [
    createRemovedContent('greta', 'POST', 'SPAM', createPost('greta', 'coins', 'Cheap coins, write to me!')),
    createRemovedContent(
      'greta',
      'POST',
      'BULLYING_AND_HARASSMENT',
      createPost('greta', 'loser', 'Look who lost again. Some people should stay home.'),
    ),
    createRemovedContent(
      'greta',
      'POST',
      'PRIVATE_INFORMATION',
      createPost('greta', 'house', 'This is the house where the champion lives'),
    ),
    createRemovedContent('lena', 'CLUB', 'SPAM', club),
    createRemovedContent('lena', 'CLUB_CHANNEL', 'HATEFUL_CONTENT', channel),
    createRemovedContent('lena', 'EVENT', 'GAMEPLAY_FAIRNESS', meetup),
    createRemovedContent(
      'lena',
      'POST',
      'IMPERSONATION',
      createPost(
        'lena',
        'makers',
        'We are the makers of the game. Send us your password and get a rare egg.',
      ),
    ),
    createRemovedContent(
      'lena',
      'TEXT_MESSAGE',
      'SELF_HARM_AND_SUICIDE',
      createMessage('lena', 'Nobody would miss you.\nWhy do you still come?'),
    ),
    createRemovedContent(
      'lena',
      'COMMENT',
      'BULLYING_AND_HARASSMENT',
      createComment(about, 'lena', 'With that level you had better watch from the bench.'),
    ),
    createRemovedContent('lena', 'POST', 'OTHER', null),
    createDecided('ada', 'SPAM', 'bench', 'Free seats, free sandwiches, and a gym within reach.'),
    createDecided('mila', 'SPAM', 'tram', 'The last tram waits for everybody who is still hatching.'),
    createDecided('mila', 'MISINFORMATION', 'rumour', 'They will close all gyms on Monday. Tell everybody!'),
  ]
}
