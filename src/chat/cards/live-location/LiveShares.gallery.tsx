import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { Samples } from '@/ui/gallery/Samples'
import { ChatMessageType } from '../../core/message/ChatMessageType'
import { ReceivedMessage } from '../ReceivedMessage.testing'

const { DM_LOCATION_SHARE, LOCATION_SHARE } = ChatMessageType

const SHARES = [
  ['With a conversation', DM_LOCATION_SHARE, 'on-the-way'],
  ['With a group', LOCATION_SHARE, 'at-the-mill'],
  ['It has ended', DM_LOCATION_SHARE, 'at-home-again'],
  ['It is gone', DM_LOCATION_SHARE, 'gone'],
] as const

export default () => (
  <GraphQLEnvironmentProvider>
    {SHARES.map(([name, messageType, locationShareSessionId]) => (
      <Samples key={name} name={name}>
        <div style={{ width: 370 }}>
          <ReceivedMessage messageType={messageType} metadata={{ locationShareSessionId }} />
        </div>
      </Samples>
    ))}
  </GraphQLEnvironmentProvider>
)
