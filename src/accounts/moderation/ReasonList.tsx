import type { ReactNode } from 'react'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isViolationReason } from '@/core/tables/violations'
import { UIText } from '@/ui/text/UIText'
import styles from './ReasonList.module.css'

const Item = ({ children }: { children?: ReactNode }) => (
  <li>
    <UIText variant="h4" weight="medium" color="dark">
      {children}
    </UIText>
  </li>
)

/** Lists the violated policies. Unknown reasons are left out: they can come from the page's address. */
export function ReasonList({ reasons }: { reasons: string[] }) {
  const { t } = useTranslation()
  return (
    <ul className={styles.list}>
      {reasons.filter(isViolationReason).map((reason, index) => (
        <Trans
          // biome-ignore lint/suspicious/noArrayIndexKey: a reason may come twice
          key={index}
          i18nKey="BULLET_POINT"
          values={{ content: t(reason) }}
          components={{ LISTITEM: <Item /> }}
        />
      ))}
    </ul>
  )
}
