import { type MouseEvent, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { toTitleCase } from '@/core/text/toTitleCase'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import styles from '../ChannelForm.module.css'
import { useChannelNaming } from '../useChannelNaming'
import { createChannelOnce } from './createChannelOnce'

const FIELD = 'name'

interface Props extends DialogControls {
  clubId: string
}

/** The form for a new text channel of a club. */
export default function CreateChannelFlow({ clubId, ...controls }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const [createChannel] = useState(() => createChannelOnce(environment, clubId))
  const { save, refusal, forgetError } = useChannelNaming()

  const create = async ({ currentTarget }: MouseEvent<HTMLElement>) => {
    // Some keyboards add a space to a word that they have completed.
    const name = String(new FormData(currentTarget.closest('form')!).get(FIELD)).trimEnd()
    const isCreated = await save({
      name,
      send: () => createChannel(name),
      report: (failure) =>
        logError('CreateChannelMutation', 'createTextChannel', 'CreateChannelFlow', failure),
    })
    if (isCreated) controls.close()
  }

  return (
    <UIDialogPane {...controls} headerText={toTitleCase(t('CREATE_TEXT_CHANNEL'))} scrollable>
      <form className={styles.form} onSubmit={(event) => event.preventDefault()}>
        <div>
          <UITextInput
            autofocus
            name={FIELD}
            label={t('TEXT_CHANNEL_NAME')}
            placeholder={t('EG_PHOTOS')}
            onionInput={forgetError}
          />
        </div>
        {refusal}
        <UIAsyncButton type="submit" expand="block" onClick={create}>
          {t('CREATE_TEXT_CHANNEL')}
        </UIAsyncButton>
      </form>
    </UIDialogPane>
  )
}
