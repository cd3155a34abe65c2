import chevronBack from 'ionicons/svg/chevron-back.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { TestIds } from '@/ui/test-ids'
import styles from './BackButton.module.css'

/** Lies over the upper left corner of a meetup's page, whatever that shows. */
export function BackButton({ onClick }: { onClick: () => void }) {
  const { t } = useTranslation()
  return (
    <UIIconButton
      icon={chevronBack}
      size={26}
      color="dark"
      aria-label={t('BACK')}
      className={styles.button}
      dataTestId={TestIds.CloseEventDetailsBtnId}
      onClick={() => onClick()}
    />
  )
}
