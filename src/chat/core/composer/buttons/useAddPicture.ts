import { useUploadFailure } from '@/ui/uploads/useUploadFailure'
import { validateUploadFile } from '@/ui/uploads/validateUploadFile'
import { useChatInput } from '../ChatInputContext'
import { createInputAttachment } from '../pictures/createInputAttachment'

/**
 * Adds a picture to the message that is being written. If it is of a wrong type or too large, the person is told. Rejects
 * when it can't be read.
 */
export function useAddPicture(): (file: File) => Promise<void> {
  const tellFailure = useUploadFailure()
  const { addAttachment } = useChatInput()
  return async (file) => {
    const failure = validateUploadFile(file)
    if (failure) tellFailure(failure)
    else addAttachment(await createInputAttachment(file))
  }
}
