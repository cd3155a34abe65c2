import { useTranslation } from '@/core/i18n/useTranslation'
import { TicketIcon } from '@/ui/icons/TicketIcon'
import { DetailRow } from './DetailRow'
import styles from './LiveEventRow.module.css'

/** The game's live event that the meetup belongs to. */
export function LiveEventRow({ name }: { name: string }) {
  const { t } = useTranslation()
  const icon = (
    <span className={styles.icon}>
      <TicketIcon />
    </span>
  )
  return (
    <DetailRow start={icon} label={t('LIVE_EVENT')}>
      {name}
    </DetailRow>
  )
}
