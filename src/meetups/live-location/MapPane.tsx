import arrowBack from 'ionicons/svg/arrow-back.svg?raw'
import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { TestIds } from '@/ui/test-ids'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'
import styles from './MapPane.module.css'

interface Props extends MeetupDialogProps {
  children: ReactNode
}

/** A pane that a map fills up to its edges, with the back button on top. */
export function MapPane({ isOpen, close, onDidDismiss, children }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialogPane isOpen={isOpen} close={close} onDidDismiss={onDidDismiss} disableDefaultHeader>
      <UIIconButton
        icon={arrowBack}
        size={26}
        color="dark"
        aria-label={t('BACK')}
        className={styles.back}
        dataTestId={TestIds.HeaderBackBtnId}
        onClick={close}
      />
      <UIErrorBoundary>{children}</UIErrorBoundary>
    </UIDialogPane>
  )
}
