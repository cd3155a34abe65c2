import { clamp } from 'es-toolkit'
import { useCallback, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { TimeMs } from '@/core/time/TimeMs'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { useToast } from '@/ui/toasts/ToastContext'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { GenerateMeetupCheckInQRCodeMutation } from './GenerateMeetupCheckInQRCodeMutation'
import { QRCodeStore } from './QRCodeStore'

/** The pause after a failure. It also helps devices with a fast clock, by which each new code has already expired. */
const SHORTEST_PAUSE_MS = 15 * TimeMs.SECOND

/** For devices with a slow clock, by which a code would last long after the backend has forgotten it. */
const LONGEST_PAUSE_MS = 2 * TimeMs.MINUTE

/** The code stored on the device, if it is for this meetup and still fresh. */
function findStoredCode(userId: string, eventId: string) {
  const code = QRCodeStore.getMeetupCheckInQRCode(userId)
  if (code?.payload.__typename !== 'MeetupCheckInQRCodePayload' || code.payload.eventId !== eventId)
    return null
  const timeLeft = code.refreshAt - Date.now()
  // The clock may have been set back since.
  return timeLeft > 0 && timeLeft <= LONGEST_PAUSE_MS ? code : null
}

/**
 * The code that the host scans to check the person in. Its `id` is undefined until the first one has loaded. Call
 * `refresh` at `refreshAt` to load the next one.
 */
export function useCheckInCode(eventId: string) {
  const environment = useRelayEnvironment()
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const userId = useEventRenderer().me?.id ?? ''
  const [code, setCode] = useState<{ id?: string; expirationTime?: string; refreshAt: number }>(
    () => findStoredCode(userId, eventId) ?? { refreshAt: Date.now() },
  )

  const hasCode = code.id !== undefined

  const refresh = useCallback(async () => {
    try {
      const answer = await GenerateMeetupCheckInQRCodeMutation.commit(environment, { eventId })
      const { qrCode } = answer!
      const lasts = parseTimestampMs(qrCode.expirationTime) - Date.now()
      const refreshAt = Date.now() + clamp(lasts, SHORTEST_PAUSE_MS, LONGEST_PAUSE_MS)
      QRCodeStore.setMeetupCheckInQRCode(userId, qrCode, refreshAt)
      setCode({ ...qrCode, refreshAt })
    } catch (error) {
      logError(
        'GenerateMeetupCheckInQRCodeMutation',
        'generateQRCode',
        'EventAttendeeCheckInQRCodeView',
        error,
      )
      if (!hasCode) showErrorToast(t('SORRY_SOMETHING_WENT_WRONG'))
      const refreshAt = Date.now() + SHORTEST_PAUSE_MS
      // The host's phone would refuse an expired code, and nobody would know that the connection is to blame.
      setCode((code) =>
        code.expirationTime && toDeviceTime(code.expirationTime) > Date.now()
          ? { ...code, refreshAt }
          : { refreshAt },
      )
    }
  }, [environment, eventId, userId, hasCode, t, showErrorToast])

  return { ...code, refresh }
}
