import { dateTime } from '@/core/i18n/dateTime'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UISpacer } from '@/ui/text/UISpacer'
import { AccountNotice, type AccountNoticeProps } from './AccountNotice'
import { NoticeText } from './NoticeText'

interface Props extends AccountNoticeProps {
  /** Milliseconds since 1970. 0 means that the end is unknown, and so does a value that is no valid time. */
  suspensionExpirationInMs: number
}

export function SuspensionDialog({ suspensionExpirationInMs, ...props }: Props) {
  const { t } = useTranslation()
  const told = dateTime(suspensionExpirationInMs)
  const end = told.isValid() ? told : dateTime(0)
  const suspendedUntil = end.format('ll')
  const suspendedFor = Math.max(0, end.diff(dateTime(), 'day'))
  return (
    <AccountNotice
      {...props}
      title={t('YOUVE_BEEN_TEMPORARILY_SUSPENDED')}
      summary={<NoticeText i18nKey="PLEASE_CHECK_BACK_SUSPENSION_ON" values={{ suspendedUntil }} />}
      beforeReasons={
        <NoticeText i18nKey="ACCOUNT_SUSPENSION_NOTIFICATION_BULLET_POINTS" values={{ suspendedFor }} />
      }
      afterReasons={
        <>
          <UISpacer h={10} />
          <NoticeText i18nKey="REGAIN_ACCOUNT" values={{ suspendedUntil }} />
        </>
      }
    />
  )
}
