import { useState } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { ActionData } from '@/core/navigation/url-actions/actionData'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { PostSharingExperience } from '../share/PostSharingExperience'
import type { CreatedPost } from './createPostOnce'
import styles from './PostCreationFlow.module.css'
import { PostCreationForm } from './PostCreationForm'
import { readPostRequest } from './readPostRequest'

interface Props extends DialogControls {
  /** The map's part of the link's address. */
  search: string
  data: ActionData
}

/** The form for a new post, or why there can't be one. Where the link asks for it, the post can then be shared. */
export default function PostCreationFlow({ search, data, isOpen, close, onDidDismiss }: Props) {
  const { t } = useTranslation()
  const [request] = useState(() => readPostRequest(search, data))
  const [failure, setFailure] = useState<TextKey | null>(request ? null : 'GEOCODE_ERROR')
  const [postToShare, setPostToShare] = useState<CreatedPost>()
  return (
    <>
      {request && (
        <UIDialogPane
          isOpen={isOpen && !failure && !postToShare}
          close={close}
          onDidDismiss={onDidDismiss}
          disableDefaultHeader
          showBackdrop={false}
          className={styles.pane}
        >
          <PostCreationForm
            request={request}
            close={close}
            offerToShare={setPostToShare}
            onFatalError={(text) => setFailure((first) => first ?? text)}
          />
        </UIDialogPane>
      )}
      {postToShare && (
        <PostSharingExperience
          isOpen={isOpen}
          close={close}
          onDidDismiss={onDidDismiss}
          post={postToShare.post}
          mapObjectId={postToShare.mapObject.id}
        />
      )}
      <UIDialog
        type="floating-center"
        isOpen={isOpen && failure !== null}
        close={close}
        onDidDismiss={onDidDismiss}
      >
        <ConfirmationDialogView
          renderTitle={() => (
            <DialogTitle variant="h4" weight="medium">
              {failure && t(failure)}
            </DialogTitle>
          )}
          onCancel={close}
          cancelBtnText={t('CLOSE')}
        />
      </UIDialog>
    </>
  )
}
