import bug from 'ionicons/svg/bug.svg?raw'
import { type ReactNode, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { UIButton } from '../buttons/UIButton'
import { classNames } from '../classNames'
import centred from '../pages/centred.module.css'
import { UIIcon } from '../text/UIIcon'
import { UISpacer } from '../text/UISpacer'
import { UIText } from '../text/UIText'
import { BaseErrorBoundary } from './BaseErrorBoundary'
import styles from './UIErrorBoundary.module.css'

interface SorryProps {
  retry?: () => void
  footer?: ReactNode
  className?: string
}

function Sorry({ retry, footer, className }: SorryProps) {
  const { t } = useTranslation()
  // If it is, perhaps only the code could not be loaded.
  const [isOffline] = useState(() => !navigator.onLine)
  return (
    <div className={classNames(centred.column, styles.view, className)} role="alert">
      {!isOffline && (
        <>
          <UIIcon icon={bug} size={48} color="dark" />
          <UISpacer h={24} />
        </>
      )}
      <UIText weight="medium" color="dark">
        {t(isOffline ? 'OFFLINE' : 'SORRY_SOMETHING_WENT_WRONG')}
      </UIText>
      {retry && (
        <>
          <UISpacer h={16} />
          <UIButton color="secondary" onClick={retry}>
            {t('RETRY')}
          </UIButton>
        </>
      )}
      {footer && (
        <>
          <UISpacer h={36} />
          {footer}
        </>
      )}
    </div>
  )
}

const report = (error: unknown) =>
  logError('UIErrorBoundary.componentDidCatch', 'componentDidCatch', 'UIErrorBoundary', error)

interface Props {
  children?: ReactNode
  /** Replaces the usual view of a failure. */
  renderError?: (clearError: () => void) => ReactNode
  /** Adds a retry button. The function should reload what has failed, then call `clearError`. */
  onRetry?: (clearError: () => void) => void
  /** Shown at the end of the usual view. */
  footer?: ReactNode
  className?: string
}

/** Says sorry in place of a part of the screen that failed to render. */
export const UIErrorBoundary = ({ children, renderError, onRetry, footer, className }: Props) => (
  <BaseErrorBoundary
    onError={report}
    renderError={
      renderError ??
      ((clearError) => (
        <Sorry className={className} footer={footer} retry={onRetry && (() => onRetry(clearError))} />
      ))
    }
  >
    {children}
  </BaseErrorBoundary>
)
