import { imageSize } from 'image-size'
import type { ChatAttachment } from '../../../src/chat/core/message/ChatMessage'
import { MAX_UPLOAD_FILE_SIZE_BYTES } from '../../../src/ui/uploads/uploadLimits'
import { Refusal } from '../../graphql/Refusal'
import { pictureUrl, savePicture } from '../../images/images'
import type { Context } from '../../subject'

/** From this value on, the camera was held sideways, and apps turn the picture by 90 degrees. */
const FIRST_SIDEWAYS = 5

function readSize(bytes: Uint8Array) {
  try {
    const { width, height, orientation = 1 } = imageSize(bytes)
    return orientation < FIRST_SIDEWAYS ? { width, height } : { width: height, height: width }
  } catch {
    throw new Refusal('This file is no picture')
  }
}

/**
 * Stores a message's picture. The message contains its size, so that everybody's list leaves room for it before it
 * loads.
 */
export async function saveAttachment(context: Context, file: File): Promise<ChatAttachment> {
  if (file.size > MAX_UPLOAD_FILE_SIZE_BYTES) throw new Refusal('The picture is too large')
  const metadata = readSize(new Uint8Array(await file.arrayBuffer()))
  const url = pictureUrl(context, await savePicture(context.data.images, file))
  return { type: file.type, url, filename: file.name, size: file.size, metadata }
}
