import settings from 'ionicons/svg/settings-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useLoadAhead } from '@/core/loading/useLoadAhead'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import styles from './MessageRequestSettingsButton.module.css'

const MessageRequestSettings = lazyPart(() => import('./MessageRequestSettings'), UIDelayedSpinner)

/** The gear in a header. It opens the switch with which a person refuses messages from strangers. */
export function MessageRequestSettingsButton() {
  const { t } = useTranslation()
  useLoadAhead(MessageRequestSettings)
  const pane = useDialog((_, controls) => (
    <UIDialogPane {...controls} headerText={t('MESSAGE_REQUEST_SETTING_TITLE')} scrollable>
      <MessageRequestSettings />
    </UIDialogPane>
  ))
  return (
    <>
      <UIIconButton
        icon={settings}
        size={24}
        color="dark"
        aria-label={t('SETTINGS')}
        className={styles.settings}
        onClick={() => pane.open()}
      />
      {pane.dialog}
    </>
  )
}
