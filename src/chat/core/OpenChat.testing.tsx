import { useEffect, useMemo, useState, useSyncExternalStore } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useChatDialogs } from './actions/ChatDialogsContext'
import { ChatMessageControls } from './actions/ChatMessageControls'
import { type Chat, ChatContext } from './ChatContext'
import { ChatManager } from './history/ChatManager'
import { MessageReactionsBar } from './reactions/MessageReactionsBar'

function Messages({ manager }: { manager: ChatManager }) {
  const { showMessageActionDrawer } = useChatDialogs()
  const { messages, unsent } = useSyncExternalStore(manager.store.subscribe, manager.store.get)
  return [...messages, ...unsent].map((message) => (
    <div key={message.id}>
      <button type="button" onClick={() => showMessageActionDrawer(message)}>
        {message.content}
      </button>
      <MessageReactionsBar message={message} />
    </div>
  ))
}

interface Props extends Pick<Chat, 'isVisitor'> {
  /** Called with the chat once its messages are there. */
  onOpen?: (manager: ChatManager) => void
}

/** An empty conversation of Ada's for tests, without the scrolling list. A tap on a message opens its actions. */
export function OpenChat({ onOpen, isVisitor }: Props) {
  const environment = useRelayEnvironment()
  const [manager] = useState(() => new ChatManager(environment, { id: 'lake-crew' }))
  useEffect(() => void manager.open().then(() => onOpen?.(manager)), [manager, onOpen])
  const chat = useMemo(
    (): Chat => ({
      channelId: 'lake-crew',
      manager,
      user: { id: 'ada', username: 'Ada Fernsby' },
      enablePinnedMessages: true,
      isVisitor,
    }),
    [manager, isVisitor],
  )
  return (
    <ChatContext value={chat}>
      <ChatMessageControls>
        <Messages manager={manager} />
      </ChatMessageControls>
    </ChatContext>
  )
}
