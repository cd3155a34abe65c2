import trash from 'ionicons/svg/trash-outline.svg?raw'
import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { ChannelSettingsPane_channel$key } from '@/__generated__/ChannelSettingsPane_channel.graphql'
import type { ChannelSettingsPane_Query } from '@/__generated__/ChannelSettingsPane_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { addFormChange } from '@/core/state/addFormChange'
import { ButtonWithConfirmation } from '@/ui/actions/ButtonWithConfirmation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { LabelledToggle } from '@/ui/inputs/LabelledToggle'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from '../ChannelForm.module.css'
import { useDeleteChannel } from '../manage/useDeleteChannel'
import { useChannelNaming } from '../useChannelNaming'
import { UpdateChannelMutation } from './UpdateChannelMutation'

/** The field accepts more than a name may have, so that people can shorten a long one. */
const MAX_TYPED_LENGTH = 120

interface Props extends DialogControls {
  clubId: string
  channel: ChannelSettingsPane_channel$key
}

/** The settings of a text channel, for people who manage the group's channels. */
export default function ChannelSettingsPane({ clubId, channel: ref, ...controls }: Props) {
  const channel = useFragmentData(
    graphql`
      fragment ChannelSettingsPane_channel on Channel {
        id
        name
        isSlowModeEnabled
        isReadOnly
      }
    `,
    ref,
  )
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  /** Only what the person has changed, so that saving doesn't undo what somebody else has changed in the meantime. */
  const [changes, setChanges] = useState<Partial<typeof channel>>({})
  const { id: channelId, name, isSlowModeEnabled, isReadOnly } = { ...channel, ...changes }
  const change = (change: typeof changes) => setChanges((changes) => addFormChange(changes, change, channel))
  const [isSaving, setIsSaving] = useState(false)
  const naming = useChannelNaming()
  const deleteChannel = useDeleteChannel(clubId, channelId)

  /**
   * Loads the latest settings first: the backend takes all of them together, and without a connection, the page doesn't
   * hear what others change.
   */
  const send = async () => {
    const latest = await fetchData<ChannelSettingsPane_Query>(
      environment,
      graphql`
        query ChannelSettingsPane_Query($channelId: ID!) {
          channel(id: $channelId) {
            name
            isSlowModeEnabled
            isReadOnly
          }
        }
      `,
      { channelId },
    )
    const { name, isSlowModeEnabled, isReadOnly } = { ...channel, ...latest.channel, ...changes }
    await UpdateChannelMutation.commit(environment, {
      channelId,
      newName: name.trimEnd(),
      isSlowModeEnabled: isSlowModeEnabled ?? false,
      isReadOnly: isReadOnly ?? false,
    })
  }

  const save = async () => {
    const isSaved = await naming.save({
      // Some keyboards add a space to a word that they have completed.
      name: name.trimEnd(),
      send() {
        setIsSaving(true)
        return send()
      },
      report: (failure) => logError('UpdateChannelMutation', 'updateChannel', 'ChannelSettings', failure),
    })
    setIsSaving(false)
    if (isSaved) controls.close()
  }

  const renderSwitch = (label: TextKey, note: TextKey, isOn: boolean, turn: (isOn: boolean) => void) => (
    <div>
      <LabelledToggle
        label={t(label)}
        color="success"
        checked={isOn}
        disabled={isSaving}
        onionChange={({ detail }) => turn(detail.checked)}
      />
      <UIText variant="bodyMd" color="medium">
        {t(note)}
      </UIText>
    </div>
  )
  return (
    <UIDialogPane {...controls} headerText={t('CHANNEL_SETTINGS')} scrollable>
      <form className={styles.form} onSubmit={(event) => event.preventDefault()}>
        <div>
          <UITextInput
            label={t('CHANNEL_NAME')}
            placeholder={t('EG_PHOTOS')}
            maxlength={MAX_TYPED_LENGTH}
            value={name}
            disabled={isSaving}
            onionInput={({ detail }) => {
              change({ name: detail.value ?? '' })
              naming.forgetError()
            }}
          />
          {naming.refusal}
        </div>
        {renderSwitch(
          isSlowModeEnabled ? 'SLOW-MODE_IS_ENABLED' : 'SLOW-MODE_IS_DISABLED',
          'SLOW-MODE_WILL_LIMIT_THE_NUMBER',
          isSlowModeEnabled ?? false,
          (isSlowModeEnabled) => change({ isSlowModeEnabled }),
        )}
        {renderSwitch('READ_ONLY_LABEL', 'READ_ONLY_DESCRIPTION', isReadOnly ?? false, (isReadOnly) =>
          change({ isReadOnly }),
        )}
        <UIAsyncButton type="submit" expand="block" onClick={save}>
          {t('SAVE')}
        </UIAsyncButton>
        <ButtonWithConfirmation
          fill="clear"
          color="danger"
          uiButtonSlots={<UIIcon icon={trash} slot="start" />}
          confirmationDialogProps={{
            title: t('ARE_YOU_SURE_DELETE_CHANNEL'),
            confirmBtnText: t('DELETE_CHANNEL'),
            // The page then closes by itself.
            onConfirm: deleteChannel,
          }}
        >
          {t('DELETE_CHANNEL')}
        </ButtonWithConfirmation>
      </form>
    </UIDialogPane>
  )
}
