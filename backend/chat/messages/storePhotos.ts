import { Refusal } from '../../graphql/Refusal'
import { savePicture } from '../../images/images'
import { readPictureSize } from '../../images/readPictureSize'
import type { Context } from '../../subject'
import type { WrittenMessage } from './StoredMessage'

const MAX_PHOTOS = 3

/** Keeps the pictures of a message, with their size: so others know how much room they take before they have loaded. */
export async function storePhotos(
  { data }: Context,
  files: readonly { file?: File | null }[],
): Promise<WrittenMessage['attachments']> {
  if (files.length > MAX_PHOTOS) throw new Refusal('A message has three pictures at most')
  const photos = files.map(({ file }) => {
    if (!file) throw new Refusal('A file has not come along')
    return file
  })
  return Promise.all(
    photos.map(async (photo) => ({
      type: photo.type,
      url: `/images/${await savePicture(data.images, photo)}`,
      filename: photo.name,
      size: photo.size,
      metadata: readPictureSize(await photo.arrayBuffer()),
    })),
  )
}
