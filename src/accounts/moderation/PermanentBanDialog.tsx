import { useTranslation } from '@/core/i18n/useTranslation'
import { AccountNotice, type AccountNoticeProps } from './AccountNotice'
import { NoticeText } from './NoticeText'

export const PermanentBanDialog = (props: AccountNoticeProps) => (
  <AccountNotice
    {...props}
    title={useTranslation().t('YOUVE_BEEN_PERMANENTLY_BANNED')}
    summary={<NoticeText i18nKey="YOUR_ACCOUNT_HAS_BEEN_BANNED_DUE_TO" />}
    beforeReasons={<NoticeText i18nKey="ACCOUNT_PERMANENT_BAN_NOTIFICATION_PT2" />}
  />
)
