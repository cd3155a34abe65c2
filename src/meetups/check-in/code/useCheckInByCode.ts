import { useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useUtmSource } from '@/core/analytics/UtmSourceContext'
import { hapticNotification } from '@/core/device/hapticNotification'
import { GraphQLErrorCode, QR_CHECK_IN_CODE_ERROR } from '@/core/graphql/GraphQLErrorCode'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useToast } from '@/ui/toasts/ToastContext'
import { CheckInUserByQRCodeMutation } from './CheckInUserByQRCodeMutation'

/**
 * Returns a function that checks in the guest whose code was scanned, and shows the result. The camera reads the same
 * code many times, so each is sent only once, even if the request fails.
 */
export function useCheckInByCode(eventId: string) {
  const environment = useRelayEnvironment()
  const { t } = useTranslation()
  const { showErrorToast, showFeedbackToast } = useToast()
  const { getEntryPointParam, getUtmParams } = useUtmSource()
  const sentCodes = useRef(new Set<string>())

  function tellFailure(error: GraphQLError): void {
    const code = error.extensions?.code ?? 0
    if (code === GraphQLErrorCode.QR_CHECK_IN_FAILED) {
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    } else if (QR_CHECK_IN_CODE_ERROR.includes(code)) {
      showErrorToast(t('MEETUP_CHECK_IN_QR_CODE_ERROR_MESSAGE'))
    } else {
      logError('CheckInUserByQRCodeMutation', 'checkInUser', 'EventHostCheckInQRCodeView', error)
    }
  }

  return async (qrCodeId: string): Promise<void> => {
    if (sentCodes.current.has(qrCodeId)) return
    sentCodes.current.add(qrCodeId)
    const utmParams = getUtmParams()
    const entryPoint = getEntryPointParam() ?? ''
    const input = { eventId, qrCodeId, entryPoint, ...(utmParams && { utmParams }) }
    try {
      const answer = await CheckInUserByQRCodeMutation.commit(environment, input)
      if (!answer?.success) return
    } catch (error) {
      return tellFailure(error as GraphQLError)
    }
    showFeedbackToast(t('ATTENDEE_HAS_BEEN_CHECKED_IN'), 'checkMark', false, true)
    hapticNotification()
  }
}
