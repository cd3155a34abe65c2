import { useTranslation } from '@/core/i18n/useTranslation'
import { useJoinersInQueue } from '../JoinersInQueueContext'

/** Opens team-up, and says how many people wait for a raid nearby. */
export default function TeamUpIcon({ onClick }: { onClick: () => void }) {
  const { t } = useTranslation()
  const { joinersInQueueByRadius } = useJoinersInQueue()
  return (
    <button type="button" onClick={onClick}>
      {t('TEAM_UP')} {joinersInQueueByRadius || ''}
    </button>
  )
}
