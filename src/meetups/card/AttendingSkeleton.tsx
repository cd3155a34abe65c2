import { useTranslation } from '@/core/i18n/useTranslation'
import { GameCode } from '@/core/tables/GameCode'
import { UIText } from '@/ui/text/UIText'
import { GameShortNameSuffix } from '../actions/GameShortNameSuffix'
import { HostedByBadge } from '../actions/HostedByBadge'
import styles from './AttendingSkeleton.module.css'

/** A placeholder of the same height for a card's guests while they load. */
export function AttendingSkeleton({ game }: { game?: string | null }) {
  const { t } = useTranslation()
  return (
    <div>
      <UIText variant="h5" weight="bold" color="medium" className={styles.count}>
        {t('GOING', { count: 2 })}
        <GameShortNameSuffix game={game || GameCode.MRL} />
      </UIText>
      <HostedByBadge canOpenInfoDialog={false} />
      <div className={styles.row}>
        <span className={styles.button} />
        <span className={styles.person} />
        <span className={styles.person} />
      </div>
    </div>
  )
}
