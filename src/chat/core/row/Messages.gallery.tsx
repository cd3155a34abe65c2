import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagProvider } from '@/core/flags/FeatureFlagProvider'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { TimeMs } from '@/core/time/TimeMs'
import { RaidLobbyQuickMessage } from '@/raids/quick-messages/RaidLobbyQuickMessage'
import { BadgeAlias } from '@/ui/badges/BadgeAlias'
import { Samples } from '@/ui/gallery/Samples'
import { getImageUrlForPath } from '@/ui/images/sizedImageUrl'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { type ChatDialogs, ChatDialogsContext } from '../actions/ChatDialogsContext'
import { type Chat, ChatContext } from '../ChatContext'
import { computeMessageGroups } from '../list/computeMessageGroups'
import type { ChatMessage, ChatMessageMetadata, ChatUser } from '../message/ChatMessage'
import {
  createBotMessage,
  createCannedMessage,
  createLocalErrorMessage,
  createLocalMessage,
  createMarkdownMessage,
  createStickerMessage,
} from '../message/chatMessageBuilders'
import { EVERYONE_MENTION } from '../message/EVERYONE_MENTION'
import { messageIdFromTime } from '../message/messageId'
import { MessageListItem } from './MessageListItem'
import styles from './Messages.gallery.module.css'

const person = (id: string, username: string): ChatUser => ({
  id,
  username,
  avatarUrl: getImageUrlForPath(`people/${id}`),
})
const ADA = person('ada', 'Ada Fernsby')
const BRUNO = person('bruno', 'Bruno Okafor')
const GRETA = person('greta', 'Greta Lindqvist')
const NOUR = { id: 'nour', username: 'نور الدين' }

const METADATA: ChatMessageMetadata = {
  mentions: [ADA, NOUR, EVERYONE_MENTION],
  hashtags: [{ id: 'c1', name: 'raid-planning', channelId: 'c1', clubId: 'harbour-hunters' }],
}

let minutes = 0
/** A message as it is once the server has it. */
const sent = (message: ChatMessage, state: Partial<ChatMessage> = {}): ChatMessage => ({
  ...message,
  chatv2MessageId: messageIdFromTime(Date.now() - 90 * TimeMs.MINUTE + minutes++ * TimeMs.MINUTE),
  ...state,
})
const write = (user: ChatUser, markdown: string) =>
  createMarkdownMessage(markdown, user, { ...METADATA, markdown })
const say = (user: ChatUser, markdown: string, state?: Partial<ChatMessage>) =>
  sent(write(user, markdown), state)

const photo = (name: string, width: number, height: number) => ({
  type: 'image/png',
  url: getImageUrlForPath(`places/${name}`),
  metadata: { width, height },
})
const withRole = (message: ChatMessage, role: string): ChatMessage => ({
  ...message,
  sender: { ...message.sender, clubRoles: [{ id: role, name: role }] },
})

const TALK = [
  withRole(say(BRUNO, 'Who is in for the **evening raid**? We meet at the old mill at six.'), 'Owner'),
  say(BRUNO, 'Bring something _warm_ to drink, it will be ~~cold~~ freezing ❄️'),
  say(ADA, 'Me! 👨‍👩‍👧‍👦 all four of us', {
    reactions: [
      { emoji: { name: 'tada' }, count: 3, me: true },
      { emoji: { name: 'heart' }, count: 1, me: false },
    ],
  }),
  say(ADA, 'See <#c1> for the plan, or https://example.org/a_rather_long/address?with=parts&of=all_kinds', {
    hasBeenEdited: true,
  }),
  withRole(say(NOUR, 'أنا قادم أيضًا، أراكم عند الطاحونة <@!ada> 🙂'), 'Admin'),
  say(NOUR, '<@!@everyone> the code is `HARB-5187`, and\n```\n1. open the map\n2. tap the mill\n```'),
  say(GRETA, 'One line\n\nand another, with <@!nour> in it', {
    sender: { ...say(GRETA, '').sender, badges: [{ badgeType: 'x', alias: BadgeAlias.COMMUNITY_LEADER }] },
  }),
  say(GRETA, `${'Donaudampfschifffahrtsgesellschaft'.repeat(3)}!`),
  say(GRETA, 'It looks like this', { attachments: [photo('mill', 600, 400), photo('harbour', 300, 400)] }),
]

const failed = { ...write(ADA, 'This one did not make it, but nothing of it is lost'), failedToSend: true }
const removed = say(ADA, 'Something rude')

const STATES = [
  write(ADA, 'On its way'),
  failed,
  createBotMessage('MESSAGE_COULD_NOT_BE_DELIVERED', failed),
  createBotMessage('MESSAGE_REMOVED', removed),
  say(BRUNO, 'Remember: six, at the mill', {
    isPinned: true,
    pinnedByUser: { id: 'ada', displayName: 'Ada Fernsby' },
  }),
  say(ADA, 'A link led here'),
  say(BRUNO, 'Moderation has its doubts about this one', {
    moderationStatus: 'flagged',
    attachments: [photo('harbour', 300, 300)],
  }),
  say({ ...person('finn', 'Finn'), id: 'blocked' }, 'The person has blocked Finn'),
]

const KINDS = [
  sent(createStickerMessage(BRUNO, 'Sunny', getImageUrlForPath('creatures/Sunny'))),
  ...Object.values(RaidLobbyQuickMessage).map((key, index) =>
    sent(createCannedMessage([ADA, BRUNO, GRETA][index % 3]!, key)),
  ),
  sent(createCannedMessage(GRETA, 'bye')),
  createLocalMessage('Thank you for using Quillmar', ADA),
  createLocalErrorMessage('Hello @finn', ADA),
  say(BRUNO, 'Only newer apps know this type', { messageType: 'hologram' }),
  say(BRUNO, 'Written with an older app', { version: '1.1', attachments: [photo('mill', 600, 400)] }),
]

const CHAT: Chat = {
  channelId: 'gallery',
  user: ADA,
}
const BLOCKED = { isUserBlocked: (id: string) => id === 'blocked', hasUserBlockedMe: () => false }
const DIALOGS: ChatDialogs = {
  messageHasActions: () => true,
  showMessageActionDrawer: () => {},
  showReactionDrawer: () => {},
  showReactors: () => {},
}
const FLAGS = { [FeatureFlag.PINNING_MESSAGES_ENABLED]: true, [FeatureFlag.MRL_COMMUNITY_LEADER]: true }
const track = async () => {}
const ANALYTICS = {
  contextArgs: {},
  trackClientAction: track,
  trackPublicClientAction: track,
  trackClientTeamUpAction: track,
}

function Messages({ messages }: { messages: readonly ChatMessage[] }) {
  const beginnings = computeMessageGroups(messages)
  return (
    <div className={styles.list}>
      {messages.map((message) => (
        <MessageListItem
          key={message.id}
          message={message}
          isFirstMessageInGroup={beginnings.has(message.id)}
          isHighlighted={message.content === 'A link led here'}
        />
      ))}
    </div>
  )
}

export default function MessagesGallery() {
  return (
    <FeatureFlagProvider featureFlags={FLAGS}>
      <AnalyticsContext value={ANALYTICS}>
        <BlockedUserContext value={BLOCKED}>
          <ChatContext value={CHAT}>
            <ChatDialogsContext value={DIALOGS}>
              <GraphQLEnvironmentProvider>
                <Samples name="What people write">
                  <Messages messages={TALK} />
                </Samples>
                <Samples name="What can become of it">
                  <Messages messages={STATES} />
                </Samples>
                <Samples name="Stickers, quick messages of a raid, and notes of the chat">
                  <Messages messages={KINDS} />
                </Samples>
              </GraphQLEnvironmentProvider>
            </ChatDialogsContext>
          </ChatContext>
        </BlockedUserContext>
      </AnalyticsContext>
    </FeatureFlagProvider>
  )
}
