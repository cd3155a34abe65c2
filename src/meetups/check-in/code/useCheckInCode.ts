import { useCallback, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { logError } from '@/core/reporting/logError'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { TimeMs } from '@/core/time/TimeMs'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { GenerateMeetupCheckInQRCodeMutation } from './GenerateMeetupCheckInQRCodeMutation'
import { QRCodeStore } from './QRCodeStore'

/** After a failure, and where the device's clock is ahead and takes each new code for an old one. */
const SHORTEST_PAUSE_MS = 15 * TimeMs.SECOND

/** The one on the device, as long as it lasts. */
function findStoredCode(userId: string, eventId: string) {
  const code = QRCodeStore.getMeetupCheckInQRCode(userId)
  if (code?.payload.__typename !== 'MeetupCheckInQRCodePayload' || code.payload.eventId !== eventId)
    return null
  const refreshAt = parseTimestampMs(code.expirationTime)
  return refreshAt > Date.now() ? { id: code.id, refreshAt } : null
}

/**
 * The code with which the host of a meetup checks the person in; none until the first has come. `refresh` asks for the
 * next one and is to be called at `refreshAt`.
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
