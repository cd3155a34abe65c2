import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UISpacer } from '@/ui/text/UISpacer'
import { AccountNotice, type AccountNoticeProps } from './AccountNotice'
import { NoticeText } from './NoticeText'

type Props = Pick<AccountNoticeProps, 'isOpen' | 'close' | 'onDidDismiss'> & Partial<AccountNoticeProps>

/** Warns a person who has broken a rule. Unlike after a ban, they can go on using the app. */
export default function AccountWarningDialog({ reasons = [], allowAppeal = false, ...dialog }: Props) {
  const { t } = useTranslation()
  const title = t('ACCOUNT_WARNING')
  if (reasons.length > 0) {
    return (
      <AccountNotice
        {...dialog}
        title={title}
        reasons={reasons}
        allowAppeal={allowAppeal}
        beforeReasons={<NoticeText i18nKey="ACCOUNT_WARNING_NOTIFICATION_BULLET_POINTS" />}
        afterReasons={
          <>
            <UISpacer h={10} />
            <NoticeText i18nKey="FURTHER_VIOLATIONS_WARNING" />
          </>
        }
      />
    )
  }
  return (
    <UIDialog type="floating-center" {...dialog} disableGlobalDismiss>
      <ConfirmationDialogView
        title={title}
        description={t('ACCOUNT_WARNING_MESSAGE')}
        onCancel={dialog.close}
        cancelBtnText={t('CLOSE')}
      />
    </UIDialog>
  )
}
