import { useRef, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { EditGroupPane_channel$key } from '@/__generated__/EditGroupPane_channel.graphql'
import type { EditGroupPane_Query } from '@/__generated__/EditGroupPane_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { inTurnFor } from '@/core/state/inTurnFor'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { useLeaveConfirmation } from '@/ui/dialogs/useLeaveConfirmation'
import { FormPage } from '@/ui/pages/FormPage'
import { HeaderCloseButton } from '@/ui/pages/HeaderCloseButton'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UIPane } from '@/ui/pages/UIPane'
import { AvatarPhotoPicker } from '@/ui/pickers/AvatarPhotoPicker'
import { TestIds } from '@/ui/test-ids'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { usePhotoChoice } from '@/ui/uploads/usePhotoChoice'
import styles from './EditGroupPane.module.css'
import { GroupNameField } from './GroupNameField'
import { getGroupRefusal } from './getGroupRefusal'
import { UpdateDMChannelMutation } from './UpdateDMChannelMutation'

interface FormProps {
  channel: EditGroupPane_channel$key
  close: () => void
}

/** Changes the name and the photo of a group conversation. */
export const EditGroupPane = ({ channel, ...controls }: DialogControls & FormProps) => (
  <UIDialogPane {...controls} disableDefaultHeader>
    <EditGroupForm channel={channel} close={controls.close} />
  </UIDialogPane>
)

function EditGroupForm({ close, ...refs }: FormProps) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('EditGroupPane')
  const group = useFragmentData(
    graphql`
      fragment EditGroupPane_channel on Channel {
        id
        name
        avatarUrl
      }
    `,
    refs.channel,
  )
  // Some backends send null for a group without a name.
  const savedName = group.name ?? ''
  // Until the person types, the field follows what others call the group.
  const [typedName, setTypedName] = useState<string>()
  const name = typedName ?? savedName
  const photo = usePhotoChoice({ savedUrl: group.avatarUrl ?? '', fileName: 'group-dm-photo-upload' })
  const isChanged = name !== savedName || photo.hasChanged
  // People who leave a group without a name or a photo can confirm that by saving.
  const canSave = isChanged || !savedName || !group.avatarUrl
  const [isSaving, setIsSaving] = useState(false)
  const page = useRef<HTMLDivElement>(null)
  const { leave, leaveConfirmation } = useLeaveConfirmation({
    isUnsaved: isChanged,
    question: 'DISCARD_YOUR_CHANGES_QUESTION',
    isSaving,
    close,
  })

  /**
   * For a new photo, with which the backend also takes the name. Without a connection, the form doesn't learn what
   * others have named the group.
   */
  const readLatestName = async () => {
    const { channel } = await fetchData<EditGroupPane_Query>(
      environment,
      graphql`
        query EditGroupPane_Query($channelId: ID!) {
          channel(id: $channelId) {
            name
          }
        }
      `,
      { channelId: group.id },
    )
    return (channel ?? group).name ?? ''
  }
  const update = async () => {
    const newName = name === savedName ? await readLatestName() : name
    const input = { channelId: group.id, newName, updatePhoto: photo.hasChanged }
    await UpdateDMChannelMutation.commit(environment, input, photo.file)
  }
  const save = async () => {
    setIsSaving(true)
    try {
      await inTurnFor(group.id)(update)
      close()
    } catch (error) {
      reportFailure('UpdateDMChannelMutation', 'save', error, t(getGroupRefusal(error)))
    }
    setIsSaving(false)
  }

  return (
    <FormPage ref={page}>
      <UIPane
        title={t('EDIT_GROUP')}
        renderHeaderStart={() => (
          <HeaderCloseButton onClick={leave} dataTestId={TestIds.CloseEditGroupBtnId} />
        )}
        renderHeaderEnd={() => (
          <UIAsyncButton
            fill="clear"
            size="small"
            disabled={!canSave}
            isBusy={photo.isPreparing}
            dataTestId={TestIds.GroupDmSaveBtnId}
            onClick={save}
          >
            {t('SAVE')}
          </UIAsyncButton>
        )}
      >
        <div className={styles.form} inert={isSaving}>
          <AvatarPhotoPicker
            avatarDataUrl={photo.url}
            updateAvatarUrl={photo.update}
            className={styles.photo}
          />
          <GroupNameField groupName={name} updateGroupName={setTypedName} />
        </div>
        {leaveConfirmation}
      </UIPane>
    </FormPage>
  )
}
