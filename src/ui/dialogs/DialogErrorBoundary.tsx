import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIErrorBoundarySilent } from '../errors/UIErrorBoundarySilent'
import { useToast } from '../toasts/ToastContext'

interface Props {
  /** Takes the dialog away, so that the next tap makes a new one. */
  forget: () => void
  children: ReactNode
}

/** Around a dialog whose code comes when it is first opened. When that fails, the person is told. */
export function DialogErrorBoundary({ forget, children }: Props) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const onError = () => {
    forget()
    showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
  }
  return <UIErrorBoundarySilent onError={onError}>{children}</UIErrorBoundarySilent>
}
