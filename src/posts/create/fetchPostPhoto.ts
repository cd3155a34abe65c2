import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { PostCreationForm_Image_Query } from '@/__generated__/PostCreationForm_Image_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { ProcessStagingImageMutation } from './ProcessStagingImageMutation'
import { ProcessStagingOverlaidImagesMutation } from './ProcessStagingOverlaidImagesMutation'
import type { PostCreationRequest } from './readPostRequest'

const findPhoto = (environment: Environment, photoId: string) =>
  fetchData<PostCreationForm_Image_Query>(
    environment,
    graphql`
      query PostCreationForm_Image_Query($photoId: ID!) {
        imageById(photoId: $photoId) {
          permanentUrl
        }
      }
    `,
    { photoId },
    { force: false },
  ).then(
    ({ imageById }) => imageById,
    // Whether or not it exists, the backend can try to prepare it.
    () => null,
  )

/** Finds the picture for a new post, and has the backend prepare it if necessary. Rejects if that isn't possible. */
export async function fetchPostPhoto(
  environment: Environment,
  { photoId, unModeratedPhotoId }: PostCreationRequest,
): Promise<string | null | undefined> {
  if (unModeratedPhotoId) {
    const overlaid = await ProcessStagingOverlaidImagesMutation.commit(environment, photoId)
    return overlaid?.imageRecord?.permanentUrl
  }
  const found = await findPhoto(environment, photoId)
  if (found) return found.permanentUrl
  const staged = await ProcessStagingImageMutation.commit(environment, photoId)
  return staged?.imageRecord?.permanentUrl
}
