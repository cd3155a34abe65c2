import { type MouseEvent, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { toTitleCase } from '@/core/text/toTitleCase'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { useToast } from '@/ui/toasts/ToastContext'
import { ChannelNameRefusal } from '../ChannelNameRefusal'
import { isNameRefused } from '../isNameRefused'
import { validateChannelName } from '../validateChannelName'
import styles from './CreateChannelFlow.module.css'
import { createChannelOnce } from './createChannelOnce'

const FIELD = 'name'

interface Props extends DialogControls {
  clubId: string
}

/** Makes a new text channel of a club. */
export default function CreateChannelFlow({ clubId, ...controls }: Props) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const environment = useRelayEnvironment()
  const [createChannel] = useState(() => createChannelOnce(environment, clubId))
  const [error, setError] = useState<TextKey>()
  const [hasInappropriateName, setHasInappropriateName] = useState(false)

  const create = async ({ currentTarget }: MouseEvent<HTMLElement>) => {
    const name = String(new FormData(currentTarget.closest('form')!).get(FIELD))
    const check = validateChannelName(name)
    setError(check.error)
    if (!check.isValid) return
    setHasInappropriateName(false)
    try {
      await createChannel(name)
      controls.close()
    } catch (failure) {
      logError('CreateChannelMutation', 'createTextChannel', 'CreateChannelFlow', failure)
      if (isNameRefused(failure as GraphQLError)) setHasInappropriateName(true)
      else showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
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
            onionInput={() => setError(undefined)}
          />
        </div>
        <ChannelNameRefusal error={error} isInappropriate={hasInappropriateName} />
        <UIAsyncButton type="submit" expand="block" onClick={create}>
          {t('CREATE_TEXT_CHANNEL')}
        </UIAsyncButton>
      </form>
    </UIDialogPane>
  )
}
