import { compressImageForUpload } from './compressImageForUpload'
import { dataUrlToFile } from './dataUrlToFile'
import { decodePicture } from './decodePicture'
import { FileValidationResult } from './FileValidationResult'
import { useUploadFailure } from './useUploadFailure'
import { validateUploadFile } from './validateUploadFile'

async function prepare(picture: string | File, fileName: string): Promise<File | FileValidationResult> {
  try {
    const original = typeof picture === 'string' ? dataUrlToFile(picture, fileName) : picture
    const file = await compressImageForUpload(original)
    const failure = validateUploadFile(file)
    if (failure) return failure
    await decodePicture(file)
    return file
  } catch {
    // The file can't be read as a picture, whatever its type says.
    return FileValidationResult.INVALID_FILE_TYPE
  }
}

/**
 * What every picture goes through before it is uploaded:
 *
 *     const { prepareUpload } = useUploadPreparation()
 *     const file = await prepareUpload(dataUrl, 'club-photo')
 *     if (file) …
 *
 * The file is small enough and of a supported type. If there is none, the person has been told why.
 */
export function useUploadPreparation() {
  const reportFailure = useUploadFailure()

  return {
    /** Takes a file, or a data URL and the name for its file. */
    async prepareUpload(picture: string | File, fileName = 'photo'): Promise<File | null> {
      const result = await prepare(picture, fileName)
      if (result instanceof File) return result
      reportFailure(result)
      return null
    },
  }
}
