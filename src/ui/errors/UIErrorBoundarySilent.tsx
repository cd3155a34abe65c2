import { isEqualWith } from 'es-toolkit'
import { type ReactNode, useEffect, useState } from 'react'
import type { StoreReader } from '@/core/graphql/StoreReader'
import { StoreReadersContext } from '@/core/graphql/StoreReadersContext'
import { logError } from '@/core/reporting/logError'
import { BaseErrorBoundary } from './BaseErrorBoundary'

/** Functions can be new although the data are the same, and React's `_owner` only records who created an element. */
const isSameData = (failed: ReactNode, given: ReactNode) =>
  isEqualWith(failed, given, (_, value, key) =>
    key === '_owner' || (typeof value === 'function' && key !== 'type') ? true : undefined,
  )

interface RetryProps {
  /** What the children have read from the Relay store. */
  readers: Set<StoreReader>
  retry: () => void
  children: ReactNode
}

/** Takes the place of children that have failed, and tries them again when their data change. */
function RetryOnChange({ readers, retry, children }: RetryProps) {
  const [failed] = useState(children)
  useEffect(() => {
    const tryAgain = () => {
      readers.clear()
      retry()
    }
    if (!isSameData(failed, children)) return tryAgain()
    const stops = [...readers].map((reader) => reader.subscribe(tryAgain))
    return () => {
      for (const stop of stops) stop()
    }
  }, [failed, readers, retry, children])
  return null
}

interface Props {
  children?: ReactNode
  /** The action under which a failure is reported. */
  customSentryAction?: string
  /** Called after a failure, for instance to show a message. */
  onError?: () => void
  /** Shown in place of the children that failed. */
  renderError?: () => ReactNode
}

/**
 * For parts that the screen can do without, such as a section of a page or a card in a list: if one fails to render,
 * nothing is shown in its place until its data change.
 */
export function UIErrorBoundarySilent({
  children,
  customSentryAction = 'UIErrorBoundarySilent.componentDidCatch',
  onError,
  renderError,
}: Props) {
  const [readers] = useState(() => new Set<StoreReader>())
  return (
    <StoreReadersContext value={readers}>
      <BaseErrorBoundary
        onError={(error) => {
          logError(customSentryAction, 'componentDidCatch', 'UIErrorBoundarySilent', error)
          onError?.()
        }}
        renderError={(clearError) => (
          <>
            <RetryOnChange readers={readers} retry={clearError}>
              {children}
            </RetryOnChange>
            {renderError?.()}
          </>
        )}
      >
        {children}
      </BaseErrorBoundary>
    </StoreReadersContext>
  )
}
