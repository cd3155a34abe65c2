import { useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useToast } from '../toasts/ToastContext'
import { type ContentViolation, getContentViolations } from './contentViolations'

/** Shows what the backend has refused: at the field, or in a toast if no field shows a message for it. */
export function useRefusedContents() {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const [violations, setViolations] = useState<readonly ContentViolation[]>([])
  /** The ref for the element that contains the error messages. */
  const content = useRef<HTMLDivElement>(null)

  /** Scrolls to the message, which may be far from the button. Returns false if there is none. */
  const scrollToNotice = (): boolean => {
    const notice = content.current?.querySelector('[role="alert"]')
    notice?.scrollIntoView({ block: 'center' })
    return Boolean(notice)
  }

  return {
    violations,
    content,
    scrollToNotice,
    /** Shows why something was refused, and scrolls there. */
    tell(error: unknown) {
      const found = getContentViolations(error)
      if (found.length) flushSync(() => setViolations(found))
      if (!found.length || !scrollToNotice()) showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    },
    forgetAll: () => setViolations([]),
    /** For when a new photo replaces the refused one. */
    forgetPhoto: () =>
      setViolations((violations) => violations.filter((violation) => violation !== 'isInappropriatePhoto')),
  }
}
