import { useState } from 'react'
import { useAppUpdate } from '@/core/device/AppUpdateContext'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { isEmbedded } from '@/core/host/hostBridge'
import { localizeHelpCenterPath } from '@/core/i18n/outsideLinks'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isStandalone } from '@/core/platform/platform'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { toTitleCase } from '@/core/text/toTitleCase'
import { UILinkMenuItem } from '@/ui/menus/UILinkMenuItem'
import { UIMenuGroup } from '@/ui/menus/UIMenuGroup'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { useUINav } from '@/ui/slides/UINavContext'
import { TestIds } from '@/ui/test-ids'
import { LogoutConfirmationDialog } from './LogoutConfirmationDialog'
import { SettingsItemId } from './SettingsItemId'
import styles from './SettingsMenu.module.css'

/** All settings, in groups. Inside a game there are none for the account, which the game itself manages. */
export default function SettingsMenu() {
  const { t, i18n } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { showAppUpdateDialog } = useAppUpdate()
  const { showSlide } = useUINav()
  const [logoutOpen, setLogoutOpen] = useState(false)
  return (
    <div className={styles.menu}>
      <UIMenuGroup label={t('MY_ACCOUNT')}>
        <UIMenuItem
          name={t('CONNECTIONS')}
          dataTestId={TestIds.LinkedAccountsMenuItemId}
          onClick={() => showSlide(SettingsItemId.CONNECTIONS)}
        />
      </UIMenuGroup>
      <UIMenuGroup label={t('NOTIFICATIONS')}>
        <UIMenuItem
          name={t('EMAIL_NOTIFICATIONS')}
          dataTestId={TestIds.EmailNotificationsMenuItemId}
          onClick={() => showSlide(SettingsItemId.EMAIL_NOTIFICATIONS)}
        />
      </UIMenuGroup>
      {!isEmbedded && (
        <UIMenuGroup label={t('ACCOUNT_ACTIONS')}>
          <UIMenuItem
            name={t('MANAGE_ACCOUNT')}
            dataTestId={TestIds.ManageAccountMenuItemId}
            onClick={() => showSlide(SettingsItemId.MANAGE_ACCOUNT)}
          />
          <UILinkMenuItem
            name={t('HELP_CENTER')}
            href={localizeHelpCenterPath(EXTERNAL_LINKS.HELP_CENTER_URL, i18n.language)}
            dataTestId={TestIds.HelpCenterMenuItemId}
          />
          {isStandalone && hasFeatureFlag(FeatureFlag.APP_MANUAL_UPDATE) && (
            <UIMenuItem
              name={t('UPDATE_APP')}
              dataTestId={TestIds.UpdateAppMenuItemId}
              onClick={showAppUpdateDialog}
            />
          )}
          <UIMenuItem
            name={toTitleCase(t('LOG_OUT'))}
            hideEndAdornment
            dataTestId={TestIds.LogoutMenuItemId}
            onClick={() => setLogoutOpen(true)}
          />
        </UIMenuGroup>
      )}
      <LogoutConfirmationDialog isOpen={logoutOpen} onClose={() => setLogoutOpen(false)} />
    </div>
  )
}
