import { useState } from 'react'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getErrorCode } from '@/core/graphql/getErrorCode'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { NamingRequirement } from '@/ui/inputs/NamingRequirement'
import { NamingRequirements } from '@/ui/inputs/NamingRequirements'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import styles from './ChannelForm.module.css'
import { validateChannelName } from './validateChannelName'

const NAME_REFUSALS: readonly unknown[] = [
  GraphQLErrorCode.INVALID_GROUP_NAME,
  GraphQLErrorCode.INAPPROPRIATE_CONTENT,
  GraphQLErrorCode.INAPPROPRIATE_CONTENT_NAME,
]

interface NamedChange {
  name: string
  /** Rejects with the whole error. */
  send: () => Promise<unknown>
  report: (failure: unknown) => void
}

/** For forms in which somebody names a text channel. `refusal` says below the field why it can't have this name. */
export function useChannelNaming() {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const [error, setError] = useState<TextKey>()
  const [isInappropriate, setIsInappropriate] = useState(false)

  /** Resolves to whether the backend has accepted the change. If not, the person is told why. */
  const save = async ({ name, send, report }: NamedChange): Promise<boolean> => {
    const check = validateChannelName(name)
    setError(check.error)
    if (!check.isValid) return false
    setIsInappropriate(false)
    try {
      await send()
      return true
    } catch (failure) {
      report(failure)
      if (NAME_REFUSALS.includes(getErrorCode(failure))) setIsInappropriate(true)
      else showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
      return false
    }
  }

  const refusal = (
    <>
      {isInappropriate && (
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
    </>
  )
  return { save, refusal, forgetError: () => setError(undefined) }
}
