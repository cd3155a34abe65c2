import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIText } from '@/ui/text/UIText'
import styles from './OnboardingSpotlightCard.module.css'

interface Props {
  title: string
  description: string
  imageNode: ReactNode
  onClickOk: () => void
}

/** Explains the element that the spotlight is on. */
export function OnboardingSpotlightCard({ title, description, imageNode, onClickOk }: Props) {
  const { t } = useTranslation()
  return (
    <div className={styles.card}>
      <div className={styles.picture}>{imageNode}</div>
      <div className={styles.text}>
        <h2 className={styles.title}>
          <UIText variant="subtitle2" weight="bold" color="dark" textTransform="uppercase">
            {title}
          </UIText>
        </h2>
        <UIText variant="subtitle2" weight="medium" color="dark">
          {description}
        </UIText>
      </div>
      <UIButton fill="outline" size="small" className={styles.button} onClick={onClickOk}>
        {t('GOT_IT')}
      </UIButton>
    </div>
  )
}
