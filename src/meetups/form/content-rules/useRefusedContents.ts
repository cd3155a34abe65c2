import { useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useToast } from '@/ui/toasts/ToastContext'
import { type ContentViolation, getContentViolations } from './contentViolations'

/** What the backend has refused of a meetup: said where the person sees it, or in a toast where nothing on screen does. */
export function useRefusedContents() {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const [violations, setViolations] = useState<readonly ContentViolation[]>([])
  /** Belongs to the element that holds the notices. */
  const content = useRef<HTMLDivElement>(null)

  return {
    violations,
    content,
    /** Tells why a meetup was not taken. The notice may stand far from the button that was tapped. */
    tell(error: unknown) {
      const found = getContentViolations(error)
      if (found.length) flushSync(() => setViolations(found))
      const notice = found.length > 0 && content.current?.querySelector('[role="alert"]')
      if (notice) notice.scrollIntoView({ block: 'center' })
      else showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    },
    forgetAll: () => setViolations([]),
    /** For a photo that takes the place of the refused one. */
    forgetPhoto: () =>
      setViolations((violations) => violations.filter((violation) => violation !== 'isInappropriatePhoto')),
  }
}
