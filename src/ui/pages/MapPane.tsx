import chevronBack from 'ionicons/svg/chevron-back.svg?raw'
import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '../actions/UIIconButton'
import type { DialogControls } from '../dialogs/useDialog'
import { UIErrorBoundary } from '../errors/UIErrorBoundary'
import { TestIds } from '../test-ids'
import styles from './MapPane.module.css'
import { UIDialogPane } from './UIDialogPane'

interface Props extends DialogControls {
  children: ReactNode
}

/** A pane that a map fills up to its edges, with the back button on top. */
export function MapPane({ isOpen, close, onDidDismiss, children }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialogPane isOpen={isOpen} close={close} onDidDismiss={onDidDismiss} disableDefaultHeader>
      <UIIconButton
        icon={chevronBack}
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
