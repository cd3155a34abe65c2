import { useTranslation } from '@/core/i18n/useTranslation'
import type { MessageItemProps } from '../../core/row/MessageListItemFrame'
import { TeamUpMessage } from './TeamUpMessage'

export function MessageListItemTeamUpRaidCompleted({ message }: MessageItemProps) {
  const { t } = useTranslation()
  return <TeamUpMessage message={message}>{t('TEAM_UP_RAID_COMPLETED')}</TeamUpMessage>
}
