import { useCallback, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { logError } from '@/core/reporting/logError'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { TimeMs } from '@/core/time/TimeMs'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { GenerateMeetupCheckInQRCodeMutation } from './GenerateMeetupCheckInQRCodeMutation'
import { QRCodeStore } from './QRCodeStore'

/** The pause after a failure. Also for devices with a fast clock, by which each new code has already expired. */
const SHORTEST_PAUSE_MS = 15 * TimeMs.SECOND

/** The code stored on the device, if it is for this meetup and has not expired. */
function findStoredCode(userId: string, eventId: string) {
  const code = QRCodeStore.getMeetupCheckInQRCode(userId)
  if (code?.payload.__typename !== 'MeetupCheckInQRCodePayload' || code.payload.eventId !== eventId)
    return null
  const refreshAt = parseTimestampMs(code.expirationTime)
  return refreshAt > Date.now() ? { id: code.id, refreshAt } : null
}

/**
 * The code by which the host checks the person in. Its `id` is undefined until the first one has loaded. Call `refresh`
 * at `refreshAt` to load the next one.
 */
export function useCheckInCode(eventId: string) {
  const environment = useRelayEnvironment()
  const userId = useEventRenderer().me?.id ?? ''
  const [code, setCode] = useState<{ id?: string; refreshAt: number }>(
    () => findStoredCode(userId, eventId) ?? { refreshAt: Date.now() },
  )

  const refresh = useCallback(async () => {
    const getPauseEnd = () => Date.now() + SHORTEST_PAUSE_MS
    try {
      const answer = await GenerateMeetupCheckInQRCodeMutation.commit(environment, { eventId })
      const { qrCode } = answer!
      QRCodeStore.setMeetupCheckInQRCode(userId, qrCode)
      setCode({
        id: qrCode.id,
        refreshAt: Math.max(parseTimestampMs(qrCode.expirationTime), getPauseEnd()),
      })
    } catch (error) {
      logError(
        'GenerateMeetupCheckInQRCodeMutation',
        'generateQRCode',
        'EventAttendeeCheckInQRCodeView',
        error,
      )
      setCode(({ id }) => ({ id, refreshAt: getPauseEnd() }))
    }
  }, [environment, eventId, userId])

  return { ...code, refresh }
}
