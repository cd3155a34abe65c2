import { ChatMessageType } from '../core/message/ChatMessageType'
import { MessageSamples } from './MessageSamples.testing'

const invite = (id: string, name: string, visibility: 'public' | 'private') => ({
  messageType: ChatMessageType.CLUB_INVITATION,
  metadata: { invitationClubId: id, invitationClubName: name, invitationClubVisibility: visibility },
})
const share = (activityReminderId: string) => ({
  messageType: ChatMessageType.REMINDER,
  metadata: { activityReminderId },
})

const SHARES = {
  'Invitations to a group, to a private one, and to one that is gone': [
    invite('lantern-society', 'Lantern Society', 'public'),
    invite('secret', 'Secret Strollers', 'private'),
    invite('gone', 'Old Friends', 'public'),
  ],
  'A meetup, and one that was deleted': [share('harbour-walk'), share('gone')],
}

export default () => <MessageSamples messages={SHARES} />
