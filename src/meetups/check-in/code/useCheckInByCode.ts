import { useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useUtmSource } from '@/core/analytics/UtmSourceContext'
import { hapticNotification } from '@/core/device/hapticNotification'
import { GraphQLErrorCode, QR_CHECK_IN_CODE_ERROR } from '@/core/graphql/GraphQLErrorCode'
import { DEFAULT_DISPLAY_ERROR, type GraphQLError } from '@/core/graphql/graphQLErrors'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { TimeMs } from '@/core/time/TimeMs'
import { useToast } from '@/ui/toasts/ToastContext'
import { CheckInUserByQRCodeMutation } from './CheckInUserByQRCodeMutation'

/** How long the message about a failure is shown. The camera reads a code twice a second, but nothing is sent before. */
const PAUSE_MS = 4 * TimeMs.SECOND

/**
 * Returns a function that checks in the guest whose code was scanned, and shows the result. The camera reads the same
 * code many times, so each is sent only once, unless another try may succeed.
 */
export function useCheckInByCode(eventId: string) {
  const environment = useRelayEnvironment()
  const { t } = useTranslation()
  const { showErrorToast, showFeedbackToast } = useToast()
  const { getEntryPointParam, getUtmParams } = useUtmSource()
  /** When each code may be sent again. */
  const nextTries = useRef(new Map<string, number>())
  const pauseEnd = useRef(0)

  function reportFailure(error: GraphQLError, qrCodeId: string): void {
    const code = error.extensions?.code ?? 0
    if (error === DEFAULT_DISPLAY_ERROR) {
      showErrorToast(t('CHECK_IN_NOT_SENT'))
      pauseEnd.current = Date.now() + PAUSE_MS
      nextTries.current.delete(qrCodeId)
    } else if (QR_CHECK_IN_CODE_ERROR.includes(code)) {
      showErrorToast(t('MEETUP_CHECK_IN_QR_CODE_ERROR_MESSAGE'))
    } else {
      if (code !== GraphQLErrorCode.QR_CHECK_IN_FAILED)
        logError('CheckInUserByQRCodeMutation', 'checkInUser', 'EventHostCheckInQRCodeView', error)
      const text =
        code === GraphQLErrorCode.MISSING_GAME_ACCOUNT
          ? 'GUEST_HAS_NO_MRL_ACCOUNT'
          : 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'
      showErrorToast(t(text))
      // The guest may link an account, and come back with the same code.
      nextTries.current.set(qrCodeId, Date.now() + PAUSE_MS)
    }
  }

  return async (qrCodeId: string): Promise<void> => {
    const now = Date.now()
    const nextTry = nextTries.current.get(qrCodeId) ?? 0
    // As long as the camera sees the code, it stays the same try.
    if (now < nextTry) return void nextTries.current.set(qrCodeId, Math.max(nextTry, now + PAUSE_MS))
    if (now < pauseEnd.current) return
    nextTries.current.set(qrCodeId, Infinity)
    const utmParams = getUtmParams()
    const entryPoint = getEntryPointParam() ?? ''
    const input = { eventId, qrCodeId, entryPoint, ...(utmParams && { utmParams }) }
    try {
      const answer = await CheckInUserByQRCodeMutation.commit(environment, input)
      if (!answer?.success) throw new Error('The backend has not checked the guest in')
    } catch (error) {
      return reportFailure(error as GraphQLError, qrCodeId)
    }
    showFeedbackToast(t('ATTENDEE_HAS_BEEN_CHECKED_IN'), 'checkMark')
    hapticNotification()
  }
}
