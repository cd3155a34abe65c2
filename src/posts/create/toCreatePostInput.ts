import type { CreatePostInput } from '@/__generated__/CreatePostMutation.graphql'
import type { PostVisibility } from '../audience/PostVisibility'
import type { PostCreationRequest } from './readPostRequest'

/** What people decide about their post. */
export interface PostDraft {
  body: string
  visibility: PostVisibility
}

export function toCreatePostInput(
  { photoId, unModeratedPhotoId, source, place }: PostCreationRequest,
  draft: PostDraft,
): CreatePostInput {
  const photo = unModeratedPhotoId
    ? { photoId: unModeratedPhotoId, arBackgroundPhotoId: photoId, postType: 'AR_CATCH_CARD' }
    : { photoId, postType: 'DEFAULT' }
  // The backend takes the game from the source.
  return { ...draft, ...photo, game: '', location: place, isLocationObfuscated: false, source }
}
