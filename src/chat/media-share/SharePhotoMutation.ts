import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { SharePhotoMutation as Mutation } from '@/__generated__/SharePhotoMutation.graphql'
import type { UploadedFile } from '@/core/device/EmbeddablePlugins'
import { mutate } from '@/core/graphql/mutate'

export const SharePhotoMutation = {
  /**
   * Sends an uploaded photo to a conversation, whose id the payload contains, since it may begin with the photo. The
   * same photo arrives there only once, however often this is called.
   */
  commit(environment: Environment, channelId: string, photo: UploadedFile) {
    const { photoId: id, fileName: filename, fileType: type, size, quillmarFileUrl: url } = photo
    return mutate<Mutation>(environment, {
      mutation: graphql`
        mutation SharePhotoMutation($input: SharePhotoInput!) {
          sharePhoto(input: $input) {
            channelId
          }
        }
      `,
      variables: { input: { channelId, attachments: [{ id, filename, type, size, url }] } },
    })
  },
}
