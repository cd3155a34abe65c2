import { dateTime } from '@/core/i18n/dateTime'
import { useTranslation } from '@/core/i18n/useTranslation'
import { formatDateTime } from '@/core/time/formatDateTime'
import { UISpacer } from '@/ui/text/UISpacer'
import { AccountNotice, type AccountNoticeProps } from './AccountNotice'
import { NoticeText } from './NoticeText'

interface Props extends AccountNoticeProps {
  /** Milliseconds since 1970. 0 or NaN when the end is unknown. */
  suspensionExpirationInMs: number
}

export function SuspensionDialog({ suspensionExpirationInMs, ...props }: Props) {
  const { t } = useTranslation()
  const title = t('YOUVE_BEEN_TEMPORARILY_SUSPENDED')
  const suspendedUntil = suspensionExpirationInMs && formatDateTime(suspensionExpirationInMs, 'date')
  if (!suspendedUntil) {
    return (
      <AccountNotice
        {...props}
        title={title}
        summary={<NoticeText i18nKey="PLEASE_CHECK_BACK_LATER_SUSPENSION" />}
        beforeReasons={<NoticeText i18nKey="ACCOUNT_SUSPENSION_WITHOUT_END" />}
      />
    )
  }
  const suspendedFor = Math.max(0, dateTime(suspensionExpirationInMs).diff(dateTime(), 'day'))
  return (
    <AccountNotice
      {...props}
      title={title}
      summary={<NoticeText i18nKey="PLEASE_CHECK_BACK_SUSPENSION_ON" values={{ suspendedUntil }} />}
      beforeReasons={
        <NoticeText
          i18nKey="ACCOUNT_SUSPENSION_NOTIFICATION_BULLET_POINTS"
          values={{ suspendedFor, count: suspendedFor }}
        />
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
