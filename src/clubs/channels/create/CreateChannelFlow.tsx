import { type MouseEvent, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { toTitleCase } from '@/core/text/toTitleCase'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { NamingRequirement } from '@/ui/inputs/NamingRequirement'
import { NamingRequirements } from '@/ui/inputs/NamingRequirements'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { validateChannelName } from '../validateChannelName'
import styles from './CreateChannelFlow.module.css'
import { createChannelOnce } from './createChannelOnce'

const FIELD = 'name'

const NAME_REFUSALS: readonly unknown[] = [
  GraphQLErrorCode.INVALID_GROUP_NAME,
  GraphQLErrorCode.INAPPROPRIATE_CONTENT,
  GraphQLErrorCode.INAPPROPRIATE_CONTENT_NAME,
]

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
      if (NAME_REFUSALS.includes((failure as GraphQLError).extensions?.code)) setHasInappropriateName(true)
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
        {hasInappropriateName && (
          <div role="alert">
            <NamingRequirements
              maxCharacters={30}
              additionalNamingRequirements={[NamingRequirement.SPECIAL_CHARACTERS, NamingRequirement.SPACES]}
            />
          </div>
        )}
        {error && (
          <div role="alert" className={styles.error}>
            <UIText variant="h5" weight="medium" color="danger">
              {t(error)}
            </UIText>
          </div>
        )}
        <UIAsyncButton type="submit" expand="block" onClick={create}>
          {t('CREATE_TEXT_CHANNEL')}
        </UIAsyncButton>
      </form>
    </UIDialogPane>
  )
}
