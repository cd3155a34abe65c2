import { useTranslation } from '@/core/i18n/useTranslation'
import { useClock } from '@/core/time/useClock'
import { UIText } from '@/ui/text/UIText'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { RsvpButton } from '../../actions/RsvpButton'
import { canCheckInTime } from '../../model/meetupTimes'
import { RsvpStatus } from '../../model/RsvpStatus'
import { CodeButton } from './CodeButton'

/** The buttons for guests: one shows the QR code that the host scans, the other is the answer button. */
export function GuestActions() {
  const { t } = useTranslation()
  const { event, open } = useEventRenderer()
  const isOpenForCheckIn = useClock((now) => canCheckInTime(event, now))
  return (
    <>
      {event.rsvpStatus !== RsvpStatus.CHECKED_IN &&
        (event.location && isOpenForCheckIn ? (
          <CodeButton text={t('SHOW_CODE')} onClick={() => open('code')} />
        ) : (
          <UIText variant="h4" weight="bold" color="medium">
            {t('YOUR_RSVP')}
          </UIText>
        ))}
      <RsvpButton />
    </>
  )
}
