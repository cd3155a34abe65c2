import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { Samples } from '@/ui/gallery/Samples'
import { type Chat, ChatContext } from '../ChatContext'
import { ChatManager } from '../history/ChatManager'
import type { ChatUser, MentionedChannel } from '../message/ChatMessage'
import { createMarkdownMessage } from '../message/chatMessageBuilders'
import { ChatComposer } from './ChatComposer'
import styles from './Composer.gallery.module.css'
import { getDraft } from './Draft'
import { useMemberSearch } from './pickers/useMemberSearch'

const ADA: ChatUser = { id: 'ada', username: 'Ada Fernsby' }
const MEMBERS = [
  { id: 'bruno', username: 'bruno', displayName: 'Bruno Okafor' },
  { id: 'noor', username: 'noor', displayName: 'نور الهدى' },
  { id: 'cleo', username: 'cleo', displayName: 'Cleo Marchetti' },
]
const CHANNELS: MentionedChannel[] = ['raids', 'raid-photos', 'routes'].map((name) => ({ id: name, name }))

function Sample({ name, isEditing, ...props }: { name: string; isEditing?: boolean; rateLimitMs?: number }) {
  const environment = useRelayEnvironment()
  const findMembers = useMemberSearch()
  const [chat] = useState((): Chat => {
    const written = createMarkdownMessage('Meet at six', ADA, { markdown: 'Meet at **six**' })
    if (isEditing) getDraft(environment, name, ADA.id).edit(written)
    return {
      channelId: name,
      user: ADA,
      manager: new ChatManager(environment, { id: name }),
      send: async () => true,
      showNewest: async () => {},
    }
  })
  return (
    <div className={styles.sample}>
      <ChatContext value={chat}>
        <ChatComposer
          placeholder={name}
          publishMessage={async () => ''}
          fetchMentionSuggestions={async (search) => findMembers(MEMBERS, search)}
          fetchHashtagSuggestions={async (search) =>
            CHANNELS.filter((channel) => channel.name.includes(search))
          }
          {...props}
        />
      </ChatContext>
    </div>
  )
}

export default function ComposerGallery() {
  return (
    <GraphQLEnvironmentProvider>
      <Samples name="Writing to a group, with @people and #channels">
        <Sample name="Send a message" />
      </Samples>
      <Samples name="Slow mode">
        <Sample name="Take your time" rateLimitMs={5000} />
      </Samples>
      <Samples name="Changing a message">
        <Sample name="Meet at six" isEditing />
      </Samples>
    </GraphQLEnvironmentProvider>
  )
}
