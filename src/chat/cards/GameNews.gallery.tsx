import { ChatMessageType } from '../core/message/ChatMessageType'
import { MessageSamples } from './MessageSamples.testing'

const HOST = { mrlRaidLobbyChatHostDisplayName: 'Bruno', mrlRaidLobbyChatHostTrainerName: 'BrunoTheBold' }
const FAR_AWAY = '4102444800'

const ask = (obrinthRequestId: string, obrinthExpiryTimeUnix = FAR_AWAY) => ({
  messageType: ChatMessageType.OBRINTH_HATCH_REQUEST,
  metadata: { obrinthRequestId, obrinthExpiryTimeUnix },
})

const NEWS = {
  'A raid that people play together': [
    { messageType: ChatMessageType.MRL_RAID_LOBBY_CHAT_WELCOME, metadata: HOST },
    { messageType: ChatMessageType.MRL_RAID_INVITE_RECEIVED, metadata: HOST },
    { messageType: ChatMessageType.MRL_RAID_COMPLETED },
  ],
  'Requests to hatch a creature: open, accepted, declined, expired and gone': [
    ask('hatch-Pip'),
    ask('hatch-Pia'),
    ask('hatch-Pop'),
    ask('hatch-Pim', '1'),
    ask('gone'),
  ],
  'The answers to them, and a pinned message': [
    {
      messageType: ChatMessageType.OBRINTH_HATCH_REQUEST_ACCEPTED,
      metadata: { obrinthKipletName: 'Pip', obrinthHatchDeepLink: 'https://obrinth.example/hatch' },
    },
    {
      messageType: ChatMessageType.OBRINTH_HATCH_REQUEST_REJECTED,
      metadata: { obrinthKipletName: 'Pop' },
    },
    { messageType: ChatMessageType.USER_ACTION, metadata: { userActionData: { pinnedMessageId: '7' } } },
  ],
}

export default () => <MessageSamples messages={NEWS} />
