import settings from 'ionicons/svg/settings-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { UserRoutes } from '@/core/navigation/routes/routePatterns'
import { useNavigate } from '@/core/navigation/useNavigate'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { HeaderEnd } from '@/ui/pages/HeaderEnd'
import { TestIds } from '@/ui/test-ids'
import styles from './SettingsButton.module.css'

/** Leads to help and to logging out as well, so it stands in the header whether or not the profile has loaded. */
export function SettingsButton() {
  const { t } = useTranslation()
  const navigate = useNavigate()
  return (
    <HeaderEnd>
      <UIIconButton
        icon={settings}
        size={22}
        color="dark"
        aria-label={t('SETTINGS')}
        className={styles.settings}
        dataTestId={TestIds.ProfileSettingsBtnId}
        onClick={() => navigate(UserRoutes.settings, { state: LEAVE_BY_STEP_BACK })}
      />
    </HeaderEnd>
  )
}
