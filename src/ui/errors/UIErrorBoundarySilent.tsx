import type { ReactNode } from 'react'
import { logError } from '@/core/reporting/logError'
import { CatchErrors } from './CatchErrors'

interface Props {
  children?: ReactNode
  /** The action under which a failure is reported. */
  customSentryAction?: string
  /** Called after a failure, for instance to show a message. */
  onError?: () => void
  /** Shows in place of the children that failed. `clearError` renders them again. */
  renderError?: (clearError: () => void) => ReactNode
}

/** For what the screen can do without: if it fails to render, nothing shows in its place. */
export const UIErrorBoundarySilent = ({
  children,
  customSentryAction = 'UIErrorBoundarySilent.componentDidCatch',
  onError,
  renderError = () => null,
}: Props) => (
  <CatchErrors
    onError={(error) => {
      logError(customSentryAction, 'componentDidCatch', 'UIErrorBoundarySilent', error)
      onError?.()
    }}
    renderError={renderError}
  >
    {children}
  </CatchErrors>
)
