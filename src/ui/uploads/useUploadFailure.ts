import { useCallback } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useToast } from '../toasts/ToastContext'
import { FileValidationResult } from './FileValidationResult'
import { UPLOAD_COMPRESSION_TARGET_MB } from './uploadLimits'

/** Returns the function that tells the person why a file is not accepted. The function stays the same. */
export function useUploadFailure(): (failure: FileValidationResult) => void {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  return useCallback(
    (failure) => {
      const key = FileValidationResult[failure] as Exclude<keyof typeof FileValidationResult, 'VALID'>
      showErrorToast(t(key, { maxFileSizeMB: UPLOAD_COMPRESSION_TARGET_MB }))
    },
    [showErrorToast, t],
  )
}
