import { dateTime } from '@/core/i18n/dateTime'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { formatDateTime } from '@/core/time/formatDateTime'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { UISpacer } from '@/ui/text/UISpacer'
import { AccountNotice, type AccountNoticeProps } from './AccountNotice'
import { NoticeText } from './NoticeText'

interface Props extends AccountNoticeProps {
  /** Milliseconds since 1970. 0 or NaN when the end is unknown. */
  suspensionExpirationInMs: number
}

/** Also covers a suspension that is over, since people can only open the notice from their notifications after that. */
export function SuspensionDialog({ suspensionExpirationInMs, ...props }: Props) {
  const { t } = useTranslation()
  const end = dateTime(toDeviceTime(suspensionExpirationInMs))
  // On the last day, people who only knew the date would try in vain until the suspension ends.
  const format = end.isSame(dateTime(), 'day') ? 'dateAndTime' : 'date'
  const suspendedUntil = suspensionExpirationInMs ? formatDateTime(suspensionExpirationInMs, format) : ''
  const isOver = end.isBefore(dateTime())
  const suspendedFor = end.diff(dateTime(), 'day')
  const renderEnd = (i18nKey: TextKey) => (
    <NoticeText i18nKey={isOver ? 'SUSPENSION_HAS_ENDED' : i18nKey} values={{ suspendedUntil }} />
  )
  return (
    <AccountNotice
      {...props}
      title={t('YOUVE_BEEN_TEMPORARILY_SUSPENDED')}
      summary={
        suspendedUntil ? (
          renderEnd('PLEASE_CHECK_BACK_SUSPENSION_ON')
        ) : (
          <NoticeText i18nKey="PLEASE_CHECK_BACK_LATER_SUSPENSION" />
        )
      }
      beforeReasons={
        suspendedFor > 0 ? (
          <NoticeText
            i18nKey="ACCOUNT_SUSPENSION_NOTIFICATION_BULLET_POINTS"
            values={{ suspendedFor, count: suspendedFor }}
          />
        ) : (
          <NoticeText i18nKey="ACCOUNT_SUSPENSION_WITHOUT_END" />
        )
      }
      afterReasons={
        suspendedUntil && (
          <>
            <UISpacer h={10} />
            {renderEnd('REGAIN_ACCOUNT')}
          </>
        )
      }
    />
  )
}
