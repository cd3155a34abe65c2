import { useCallback } from 'react'
import { t } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useToast } from './ToastContext'

type ReportFailure = (action: string, method: string, error: unknown, text?: string) => void

/**
 * Returns the function that reports a caught failure: to the developers with `logError`, and to the person in a toast,
 * which has a general apology unless a text is given. The function stays the same. `file` is the name in the reports,
 * which may be older than that of the file.
 */
export function useReportFailure(file: string): ReportFailure {
  const { showErrorToast } = useToast()
  return useCallback(
    (action, method, error, text = t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')) => {
      logError(action, method, file, error)
      showErrorToast(text)
    },
    [file, showErrorToast],
  )
}
