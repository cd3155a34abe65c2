import type { ComponentProps } from 'react'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { Samples } from '@/ui/gallery/Samples'
import { ChatMessageType } from '../core/message/ChatMessageType'
import { ReceivedMessage } from './ReceivedMessage.testing'

const invite = (id: string, name: string, visibility: 'public' | 'private') => ({
  messageType: ChatMessageType.CLUB_INVITATION,
  metadata: { invitationClubId: id, invitationClubName: name, invitationClubVisibility: visibility },
})
const share = (activityReminderId: string) => ({
  messageType: ChatMessageType.REMINDER,
  metadata: { activityReminderId },
})

/** Signed in as Ada, one sees what the backend says of each. */
const SHARES: Record<string, ComponentProps<typeof ReceivedMessage>[]> = {
  'Invitations to a group, to a private one, and to one that is gone': [
    invite('lantern-society', 'Lantern Society', 'public'),
    invite('secret', 'Secret Strollers', 'private'),
    invite('gone', 'Old Friends', 'public'),
  ],
  'A meetup, and one that was deleted': [share('harbour-walk'), share('gone')],
}

export default () => (
  <GraphQLEnvironmentProvider>
    {Object.entries(SHARES).map(([name, messages]) => (
      <Samples key={name} name={name}>
        {messages.map((message, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they never change places
          <div key={index} style={{ width: 390 }}>
            <ReceivedMessage {...message} />
          </div>
        ))}
      </Samples>
    ))}
  </GraphQLEnvironmentProvider>
)
