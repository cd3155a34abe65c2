import { waitFor } from '@testing-library/react'
import { useEffect, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { expect, vi } from 'vitest'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { topicsOfChannel } from '../../../backend/chat/topicsOfChannel'
import type { Backend } from '../../../backend/createBackend'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { talkAs } from '../../../testing/talkAs'
import { SendDirectMessageMutation } from '../conversation/SendDirectMessageMutation'
import { ChatManager } from './history/ChatManager'
import type { ChatMessage } from './message/ChatMessage'
import { createMarkdownMessage } from './message/chatMessageBuilders'
import type { PublishMessage } from './sending/Outbox'
import { useChatPushes } from './useChatPushes'

export const ADA = { id: 'ada', username: 'Ada' }

interface Props {
  channelId: string
  clubId?: string
  onMount: (manager: ChatManager, load: () => Promise<void>, publish: PublishMessage) => void
}

/** An open conversation without its screen. */
function Conversation({ channelId, clubId, onMount }: Props) {
  const environment = useRelayEnvironment()
  const [manager] = useState(
    () => new ChatManager(environment, { id: channelId, club: clubId ? { id: clubId } : null }),
  )
  const listenFirst = useChatPushes(manager, { ...topicsOfChannel(channelId), userId: ADA.id })
  const publish: PublishMessage = async (message, files) =>
    (await SendDirectMessageMutation.commit(environment, channelId, message, files))?.chatv2MessageId
  // biome-ignore lint/correctness/useExhaustiveDependencies: once is enough
  useEffect(() => onMount(manager, () => listenFirst(() => manager.open()), publish), [])
  return null
}

/** Opens a conversation without its screen, and loads nothing yet. */
export async function openConversation(
  backend: Backend = startBackend(),
  channelId = 'ada-bruno',
  clubId?: string,
) {
  const onMount = vi.fn<Props['onMount']>()
  renderWithBackend(
    <ConnectedToGateway>
      <Conversation channelId={channelId} clubId={clubId} onMount={onMount} />
    </ConnectedToGateway>,
    backend,
  )
  await waitFor(() => expect(onMount).toHaveBeenCalled())
  const [manager, load, publish] = onMount.mock.calls[0]!
  const send = (message: ChatMessage) => manager.outbox.send(message, () => publish(message, []))
  const known = backend.data.messages.get(channelId)
  const bruno = talkAs('bruno', backend, channelId)
  const read = () => manager.store.get().messages.map(({ content }) => content)
  return {
    backend,
    manager,
    load,
    /** Bruno writes this many messages while the connection is lost. */
    lose(count: number) {
      backend.control.disturbConnections({ isSilent: true })
      bruno.say('missed', count)
      backend.control.disturbConnections({ close: true })
    },
    publish,
    /** Sends a message as Ada, who has opened the conversation. Resolves to whether it has arrived. */
    send,
    write: (text: string) => send(createMarkdownMessage(text, ADA, { markdown: text })),
    bruno,
    read,
    readUnsent: () => manager.store.get().unsent.map(({ content, metadata }) => metadata.noteKey ?? content),
    /** Waits until the list matches the backend's, or its last messages. */
    expectSame: (count = known.length) =>
      vi.waitFor(() => expect(read()).toEqual(known.slice(-count).map(({ content }) => content))),
  }
}

export async function openAndLoad(...args: Parameters<typeof openConversation>) {
  const conversation = await openConversation(...args)
  await conversation.load()
  return conversation
}
