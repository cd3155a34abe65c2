import { getImageDimensions, readAsDataUrl } from '@/ui/images/readImage'
import type { InputAttachment } from '../ChatInputContext'

/** Makes a picture ready to be sent. Rejects if it can't be read. */
export async function createInputAttachment(
  file: File,
  id: string = crypto.randomUUID(),
): Promise<InputAttachment> {
  const url = await readAsDataUrl(file)
  const { naturalWidth, naturalHeight } = await getImageDimensions(url)
  return {
    id,
    file,
    type: file.type,
    filename: file.name,
    size: file.size,
    url,
    metadata: { width: naturalWidth, height: naturalHeight },
  }
}
