import { useTranslation } from '@/core/i18n/useTranslation'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { LicenseNotice } from './LicenseNotice'

interface Props {
  isOpen: boolean
  close: () => void
  onDidDismiss?: () => void
}

export default function LicensesDialog(props: Props) {
  const { t } = useTranslation()
  return (
    <UIDialogPane {...props} headerText={t('LICENSES')} scrollable>
      <LicenseNotice />
    </UIDialogPane>
  )
}
