import { delay } from '@/core/time/timeout'
import { Samples } from '../gallery/Samples'
import { ErrorPanel } from './ErrorPanel'
import { UIDelayedSpinner } from './UIDelayedSpinner'
import { UIErrorBoundary } from './UIErrorBoundary'

function Broken(): never {
  throw new Error('A part of the gallery that always fails')
}

export default function ErrorsGallery() {
  return (
    <>
      <Samples name="A part of a screen that failed, without and with a retry">
        <UIErrorBoundary>
          <Broken />
        </UIErrorBoundary>
        <UIErrorBoundary onRetry={(clearError) => clearError()}>
          <Broken />
        </UIErrorBoundary>
      </Samples>
      <Samples name="A page that could not load">
        <div style={{ width: '100%' }}>
          <ErrorPanel
            errorMessage="Sorry, something went wrong."
            errorExplanation="Check your connection and try again."
            close={() => delay(1000)}
            reload={() => delay(1000)}
          />
        </div>
      </Samples>
      <Samples name="A page that is loading">
        <div style={{ width: '100%', height: 160 }}>
          <UIDelayedSpinner delayMs={0} />
        </div>
      </Samples>
    </>
  )
}
