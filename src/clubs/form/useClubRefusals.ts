import { useState } from 'react'
import { flushSync } from 'react-dom'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getErrorCode } from '@/core/graphql/getErrorCode'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useRefusedContents } from '@/ui/content-rules/useRefusedContents'
import { useToast } from '@/ui/toasts/ToastContext'

const REFUSALS: { readonly [code: number]: TextKey } = {
  [GraphQLErrorCode.INAPPROPRIATE_CONTENT]: 'ERROR_INAPPROPRIATE_CONTENT',
  [GraphQLErrorCode.INAPPROPRIATE_CONTENT_NAME]: 'ERROR_INAPPROPRIATE_CONTENT_NAME',
  [GraphQLErrorCode.INAPPROPRIATE_PHOTO]: 'PHOTO_MAY_VIOLATE_GUIDELINES',
  [GraphQLErrorCode.INVALID_COMMUNITY_NAME]: 'ERROR_INVALID_COMMUNITY_NAME',
}

const REFUSALS_OF_NEW: typeof REFUSALS = {
  ...REFUSALS,
  [GraphQLErrorCode.INAPPROPRIATE_ADDRESS]: 'ERROR_INAPPROPRIATE_CONTENT',
}

/**
 * Shows why the backend has refused a group: at the field, if it names one. Any other reason appears in the form for a
 * new group, and in a toast over the form for an existing one.
 */
export function useClubRefusals(isNew: boolean) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const refused = useRefusedContents()
  const [formError, setFormError] = useState<TextKey>()

  return {
    ...refused,
    formError,
    tell(error: unknown) {
      const code = getErrorCode(error) ?? 0
      if (code === GraphQLErrorCode.CLUB_VALIDATION_FAILED) return refused.tell(error)
      if (!isNew) return showErrorToast(t(REFUSALS[code] ?? 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
      flushSync(() => setFormError(REFUSALS_OF_NEW[code] ?? 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
      refused.scrollToNotice()
    },
    forgetAll() {
      refused.forgetAll()
      setFormError(undefined)
    },
  }
}
