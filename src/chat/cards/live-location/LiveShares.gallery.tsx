import { ChatMessageType } from '../../core/message/ChatMessageType'
import { MessageSamples } from '../MessageSamples.testing'

const share = (messageType: ChatMessageType, locationShareSessionId: string) => [
  { messageType, metadata: { locationShareSessionId } },
]
const { DM_LOCATION_SHARE, LOCATION_SHARE } = ChatMessageType

const SHARES = {
  'With a conversation': share(DM_LOCATION_SHARE, 'on-the-way'),
  'With a group': share(LOCATION_SHARE, 'at-the-mill'),
  'It has ended': share(DM_LOCATION_SHARE, 'at-home-again'),
  'It is gone': share(DM_LOCATION_SHARE, 'gone'),
}

export default () => <MessageSamples messages={SHARES} />
