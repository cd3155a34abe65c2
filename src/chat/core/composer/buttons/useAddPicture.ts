import { useTranslation } from '@/core/i18n/useTranslation'
import { useToast } from '@/ui/toasts/ToastContext'
import { FileValidationResult } from '@/ui/uploads/FileValidationResult'
import { UPLOAD_COMPRESSION_TARGET_MB } from '@/ui/uploads/uploadLimits'
import { validateUploadFile } from '@/ui/uploads/validateUploadFile'
import { useChatInput } from '../ChatInputContext'
import { createInputAttachment } from '../pictures/createInputAttachment'

/**
 * Adds a picture to the message that is being written. If it is of a wrong type or too large, the person is told. Rejects
 * when it can't be read.
 */
export function useAddPicture(): (file: File) => Promise<void> {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const { addAttachment } = useChatInput()

  return async (file) => {
    const failure = validateUploadFile(file)
    if (!failure) return addAttachment(await createInputAttachment(file))
    const key = FileValidationResult[failure] as Exclude<keyof typeof FileValidationResult, 'VALID'>
    showErrorToast(t(key, { maxFileSizeMB: UPLOAD_COMPRESSION_TARGET_MB }))
  }
}
