import settings from 'ionicons/svg/settings-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { HeaderPaneButton } from '@/ui/pages/HeaderPaneButton'
import styles from './MessageRequestSettingsButton.module.css'

const MessageRequestSettings = lazyPart(() => import('./MessageRequestSettings'), UIDelayedSpinner)

/** The gear in a header. It opens the switch with which a person refuses messages from strangers. */
export function MessageRequestSettingsButton() {
  const { t } = useTranslation()
  return (
    <HeaderPaneButton
      icon={settings}
      label={t('SETTINGS')}
      title={t('MESSAGE_REQUEST_SETTING_TITLE')}
      Content={MessageRequestSettings}
      className={styles.settings}
    />
  )
}
