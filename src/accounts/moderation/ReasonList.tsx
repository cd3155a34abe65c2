import { useTranslation } from '@/core/i18n/useTranslation'
import { isViolationReason } from '@/core/tables/violations'
import { UIText } from '@/ui/text/UIText'
import styles from './ReasonList.module.css'

/** Lists the violated policies. Unknown reasons are left out: they can come from the page's address. */
export function ReasonList({ reasons }: { reasons: string[] }) {
  const { t } = useTranslation()
  return (
    <ul className={styles.list}>
      {reasons.filter(isViolationReason).map((reason, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a reason may come twice
        <li key={index}>
          <UIText variant="h4" weight="medium" color="dark">
            {t(reason)}
          </UIText>
        </li>
      ))}
    </ul>
  )
}
