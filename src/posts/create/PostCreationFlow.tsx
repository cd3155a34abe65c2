import { useState } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { ActionData } from '@/core/navigation/url-actions/actionData'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { PostSharingExperience } from '../share/PostSharingExperience'
import type { CreatedPost } from './createPostOnce'
import { FatalErrorDialog } from './FatalErrorDialog'
import { PointerDialog } from './PointerDialog'
import { PostCreationForm } from './PostCreationForm'
import { readPostRequest } from './readPostRequest'

interface Props extends DialogControls {
  /** The part of the link's address that is meant for the map. */
  search: string
  data: ActionData
}

/** The form for a new post, or why there can't be one. If the link asks for it, the post can then be shared. */
export default function PostCreationFlow({ search, data, isOpen, close, onDidDismiss }: Props) {
  const { t } = useTranslation()
  const [request] = useState(() => readPostRequest(search, data))
  const [failure, setFailure] = useState<TextKey | null>(request ? null : 'GEOCODE_ERROR')
  const [postToShare, setPostToShare] = useState<CreatedPost>()
  return (
    <>
      {request && (
        <PointerDialog
          isOpen={isOpen && !failure && !postToShare}
          close={close}
          onDidDismiss={onDidDismiss}
          place={request.place}
        >
          <PostCreationForm
            request={request}
            close={close}
            offerToShare={setPostToShare}
            onFatalError={(text) => setFailure((first) => first ?? text)}
          />
        </PointerDialog>
      )}
      {postToShare?.mapObject && (
        <PostSharingExperience
          isOpen={isOpen}
          close={close}
          onDidDismiss={onDidDismiss}
          post={postToShare.post}
          mapObjectId={postToShare.mapObject.id}
        />
      )}
      <FatalErrorDialog
        isOpen={isOpen && failure !== null}
        close={close}
        onDidDismiss={onDidDismiss}
        text={failure ? t(failure) : ''}
      />
    </>
  )
}
