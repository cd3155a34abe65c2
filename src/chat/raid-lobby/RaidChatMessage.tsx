import chevronDown from 'ionicons/svg/chevron-down.svg?raw'
import { useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import {
  RAID_LOBBY_QUICK_MESSAGE_KEYS,
  RaidLobbyQuickMessage,
} from '@/raids/quick-messages/RaidLobbyQuickMessage'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useChat } from '../core/ChatContext'
import { createCannedMessage } from '../core/message/chatMessageBuilders'
import styles from './RaidChatMessage.module.css'
import { SendRaidLobbyChatMessageMutation } from './SendRaidLobbyChatMessageMutation'

/** The messages that are always in sight. */
const FIRST_MESSAGES = [
  RaidLobbyQuickMessage.HELLO,
  RaidLobbyQuickMessage.ON_THE_WAY,
  RaidLobbyQuickMessage.NEED_MORE_TIME,
  RaidLobbyQuickMessage.PLEASE_WAIT,
  RaidLobbyQuickMessage.NOT_READY,
]
const ALL_MESSAGES = [...new Set([...FIRST_MESSAGES, ...Object.values(RaidLobbyQuickMessage)])]

/** The shortest time between any two messages. Earlier taps are ignored. */
const PAUSE_MS = 3 * TimeMs.SECOND

/** Takes the place of the text field: the players of a raid talk by tapping. */
export function RaidChatMessage() {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { channelId, user, send } = useChat()
  const lastSentAt = useRef(-Infinity)

  const say = (cannedText: RaidLobbyQuickMessage) => {
    if (performance.now() - lastSentAt.current < PAUSE_MS) return
    lastSentAt.current = performance.now()
    const message = createCannedMessage(user!, cannedText)
    const publish = async () => {
      const input = { clientId: message.id, channelId, cannedText }
      try {
        return (await SendRaidLobbyChatMessageMutation.commit(environment, input))?.chatv2MessageId
      } catch (error) {
        logError('submit', 'submit', 'RaidChatMessage', error)
        throw error
      }
    }
    void send!(message, publish)
    more.close()
  }
  const renderMessages = (messages: readonly RaidLobbyQuickMessage[]) =>
    messages.map((message) => (
      <UIButton key={message} size="small" fill="outline" color="dark" onClick={() => say(message)}>
        {t(RAID_LOBBY_QUICK_MESSAGE_KEYS[message])}
      </UIButton>
    ))

  const more = useDialog((_, controls) => (
    <UIDialog {...controls} type="drawer">
      <div className={styles.drawer}>
        <DialogTitle variant="subtitle2" weight="bold" color="medium" textTransform="uppercase">
          {t('TAP_A_MESSAGE')}
        </DialogTitle>
        <div className={styles.messages}>{renderMessages(ALL_MESSAGES)}</div>
      </div>
    </UIDialog>
  ))

  return (
    <div className={styles.bar}>
      <UIText variant="h5" weight="bold" textTransform="uppercase">
        {t('TAP_A_MESSAGE')}
      </UIText>
      <div className={styles.messages}>
        {renderMessages(FIRST_MESSAGES)}
        <UIButton size="small" fill="outline" color="dark" onClick={() => more.open()}>
          {t('MORE')}
          <UIIcon slot="end" icon={chevronDown} />
        </UIButton>
      </div>
      {more.dialog}
    </div>
  )
}
