import { isSupportedImageType, SUPPORTED_IMAGE_TYPES } from '../images/imageTypes'
import { FileValidationResult } from './FileValidationResult'
import { MAX_UPLOAD_FILE_SIZE_BYTES } from './uploadLimits'

/** Checks type and size of a picture, but not whether it can be read. */
export function validateUploadFile({ type, size }: Pick<Blob, 'type' | 'size'>): FileValidationResult {
  if (!isSupportedImageType(type)) {
    const supported = SUPPORTED_IMAGE_TYPES.join(', ')
    console.error(`File type not supported! File type: ${type}. Supported file types: [${supported}]`)
    return FileValidationResult.INVALID_FILE_TYPE
  }
  if (size > MAX_UPLOAD_FILE_SIZE_BYTES) {
    console.error(`File is too large! File was ${size}B. Max file size is ${MAX_UPLOAD_FILE_SIZE_BYTES}B`)
    return FileValidationResult.INVALID_FILE_SIZE_TOO_LARGE
  }
  return FileValidationResult.VALID
}
