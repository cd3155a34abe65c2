import { withHelpCenterLanguage } from '@/core/i18n/outsideLinks'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UILinkMenuItem } from '@/ui/menus/UILinkMenuItem'
import { UIMenuGroup } from '@/ui/menus/UIMenuGroup'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import styles from './SettingsMenu.module.css'

const LicensesDialog = lazyPart(() => import('@/support/licenses/LicensesDialog'))

/** The terms that people agree to by using the app, and the licences of the software that it is built from. */
export default function UserLegalSettings() {
  const { t } = useTranslation()
  const licenses = useDialog((_, controls) => <LicensesDialog {...controls} />)
  return (
    <div className={styles.menu}>
      <UIMenuGroup label={t('RESOURCES')}>
        <UILinkMenuItem
          name={t('TERMS_OF_SERVICE')}
          href={withHelpCenterLanguage(EXTERNAL_LINKS.TERMS_OF_SERVICE_EMBEDDED_URL)}
        />
        <UILinkMenuItem
          name={t('PRIVACY_POLICY')}
          href={withHelpCenterLanguage(EXTERNAL_LINKS.PRIVACY_POLICY_EMBEDDED_URL)}
        />
        <UIMenuItem name={t('LICENSES')} onClick={() => licenses.open()} />
      </UIMenuGroup>
      {licenses.dialog}
    </div>
  )
}
