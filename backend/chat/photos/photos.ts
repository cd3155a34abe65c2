import { randomUUID } from 'node:crypto'
import type { ChatAttachment } from '../../../src/chat/core/message/ChatMessage'
import type { UploadedFile } from '../../../src/core/device/EmbeddablePlugins'
import { withoutPhotoDetails } from '../../../src/ui/uploads/withoutPhotoDetails'
import { requireUser } from '../../accounts/requireUser'
import { Refusal } from '../../graphql/Refusal'
import type { Context, Subject } from '../../subject'
import { getWritableChannel } from '../getWritableChannel'
import { postOnce } from '../messages/postOnce'
import { writeMessage } from '../messages/StoredMessage'
import { saveAttachment } from '../messages/saveAttachment'
import { findConversation } from '../shareInto'

/** By their ids. */
type Photos = Map<string, ChatAttachment>

async function keep(context: Context, file: File): Promise<UploadedFile> {
  const photo = await saveAttachment(context, file)
  const photoId = randomUUID()
  context.data.photos.set(photoId, photo)
  return { photoId, fileName: file.name, fileType: file.type, size: file.size, quillmarFileUrl: photo.url }
}

/** Photos that are uploaded while their owner is still choosing whom to send them to. */
export const photos: Subject<Photos> = {
  createData: () => new Map(),
  fields: {
    Mutation: {
      async uploadFile(_source, { input: { file, uploadType } }, context) {
        requireUser(context)
        if (!file || uploadType !== 'chat_image') throw new Refusal('There is no picture for a chat')
        const { photoId, quillmarFileUrl } = await keep(context, file)
        return { imageRecord: { photoId, transientUrl: quillmarFileUrl, permanentUrl: quillmarFileUrl } }
      },
      sharePhoto(_source, { input }, context) {
        const ids = input.attachments.map(({ id }) => id)
        const attachments = ids.flatMap((id) => context.data.photos.get(id) ?? [])
        if (!ids.length || attachments.length < ids.length) throw new Refusal('There is no such photo')
        const channel = getWritableChannel(
          context,
          findConversation(context.data, requireUser(context), input.channelId),
        )
        // If the response was lost and the app asks again, it sends the same photos.
        const id = `quillmar-photo-message:${ids.join()}`
        const { messageId } = postOnce(context, channel, writeMessage('', { id, attachments }))
        return { chatv2MessageId: messageId, channelId: channel.id }
      },
    },
  },
  routes: {
    /**
     * Games upload their players' photos themselves, with everything that the camera has recorded. The app removes that
     * from other photos.
     */
    '/game-photos': async (request, data) => {
      const file = await withoutPhotoDetails((await request.formData()).get('photo') as File)
      return Response.json(await keep({ data, caller: null, origin: new URL(request.url).origin }, file))
    },
  },
}
