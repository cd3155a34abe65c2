import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { listOf, optional, text } from '@/core/realtime/jsonReaders'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { useChat } from '../../core/ChatContext'
import type { MessageItemProps } from '../../core/row/MessageListItemFrame'
import styles from './MessageListItemTeamUpWelcome.module.css'
import { TeamUpMessage } from './TeamUpMessage'

const RaidHostButtons = lazyPart(() => import('./RaidHostButtons'))

/** Greets the people who play a raid together, and tells them what comes next. */
export function MessageListItemTeamUpWelcome({ message }: MessageItemProps) {
  const { t } = useTranslation()
  const { user, raidLobbyHostUserId } = useChat()
  const isHost = user !== undefined && user.id === raidLobbyHostUserId
  const { mrlRaidLobbyChatHostDisplayName, mrlRaidLobbyChatJoinerTrainerNames } = message.metadata
  const hostDisplayName = optional(text)(mrlRaidLobbyChatHostDisplayName) ?? ''
  return (
    <TeamUpMessage message={message}>
      <p>{t('TEAM_UP_WELCOME_MESSAGE_1')}</p>
      <p>{t('TEAM_UP_WELCOME_MESSAGE_2', { hostDisplayName })}</p>
      {!isHost && (
        <p>
          <i>{t('TEAM_UP_WELCOME_MESSAGE_3', { hostDisplayName })}</i>
        </p>
      )}
      <div className={isHost ? styles.host : undefined}>
        <UIErrorBoundarySilent>
          <RaidHostButtons joinerNames={optional(listOf(text))(mrlRaidLobbyChatJoinerTrainerNames) ?? []} />
        </UIErrorBoundarySilent>
      </div>
    </TeamUpMessage>
  )
}
