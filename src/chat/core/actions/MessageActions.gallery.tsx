import { useMemo, useSyncExternalStore } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { UIButton } from '@/ui/buttons/UIButton'
import { Samples } from '@/ui/gallery/Samples'
import { type Chat, ChatContext } from '../ChatContext'
import { ChatManager } from '../history/ChatManager'
import type { ChatMessage, ReactionAggregate } from '../message/ChatMessage'
import { createMarkdownMessage } from '../message/chatMessageBuilders'
import { messageIdFromTime } from '../message/messageId'
import { MessageReactionsBar } from '../reactions/MessageReactionsBar'
import { useChatDialogs } from './ChatDialogsContext'
import { ChatMessageControls } from './ChatMessageControls'

const USER = { id: 'me', username: 'Ada Fernsby' }

const react = (name: string, count: number, me = false): ReactionAggregate => ({ emoji: { name }, count, me })

const MANY = 'heart joy tada eyes fire rocket cry 100 clap pray star2 sunny'.split(' ')

const SAMPLES: Record<string, readonly ReactionAggregate[]> = {
  'A message without reactions': [],
  'With some, one’s own among them': [
    react(':wave::skin-tone-4:', 1),
    react('heart', 1204, true),
    react(':new_one:', 2),
  ],
  'With many': MANY.map((name, index) => react(name, index + 1, name === 'sunny')),
}

function Sample({ name, manager }: { name: string; manager: ChatManager }) {
  const { showMessageActionDrawer } = useChatDialogs()
  const message = useSyncExternalStore(manager.store.subscribe, () => manager.store.find(name))
  return (
    <Samples name={name}>
      <UIButton onClick={() => message && showMessageActionDrawer(message)}>What to do with it</UIButton>
      {message && <MessageReactionsBar message={message} />}
    </Samples>
  )
}

function OpenChat() {
  const environment = useRelayEnvironment()
  const manager = useMemo(() => {
    const manager = new ChatManager(environment, { id: 'gallery' })
    Object.entries(SAMPLES).forEach(([id, reactions], index) => {
      const message: ChatMessage = createMarkdownMessage(id, USER, {})
      const chatv2MessageId = messageIdFromTime(Date.now() + index)
      manager.store.changeNow({ add: { ...message, id, chatv2MessageId, reactions } })
    })
    return manager
  }, [environment])
  const chat = useMemo(
    (): Chat => ({
      channelId: 'gallery',
      manager,
      user: USER,
      enablePinnedMessages: true,
      setMessageToEdit: () => {},
    }),
    [manager],
  )
  return (
    <ChatContext value={chat}>
      <ChatMessageControls>
        {Object.keys(SAMPLES).map((name) => (
          <Sample key={name} name={name} manager={manager} />
        ))}
      </ChatMessageControls>
    </ChatContext>
  )
}

export default () => (
  <GraphQLEnvironmentProvider>
    <OpenChat />
  </GraphQLEnvironmentProvider>
)
