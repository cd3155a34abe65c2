import { type ReactNode, useEffect, useState } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { afterFirstPaint } from '@/core/reporting/afterFirstPaint'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { UIErrorBoundarySilent } from '../errors/UIErrorBoundarySilent'
import { ABOVE_LAYERS_ATTRIBUTE } from '../layers/ABOVE_LAYERS_ATTRIBUTE'
import { AppRootPortal } from '../layers/AppRootPortal'
import { createToasts, type Toast } from './createToasts'
import { PlainToast } from './PlainToast'
import { ToastContext } from './ToastContext'

const ShownToast = lazyPart(() => import('./ShownToast'))

/** A message from somebody is new each time, and leads to its own page. */
const saysTheSame = (toast: Toast, last: Toast | undefined): last is Toast =>
  toast.kind !== 'message' && toast.kind === last?.kind && toast.messageText === last.messageText

/** A toast that repeats the last one is not added after it: the last one stays a little longer instead. */
function enqueue(queue: readonly Toast[], toast: Toast): readonly Toast[] {
  const last = queue.at(-1)
  return saysTheSame(toast, last) ? queue.with(-1, { ...toast, id: last.id }) : [...queue, toast]
}

interface Props {
  /** How toasts appear and disappear. By default, they slide. */
  transitionType?: 'fade'
  children: ReactNode
}

/** Shows the toasts that its children request, one after the other, over everything else. */
export function ToastProvider({ transitionType, children }: Props) {
  /** The waiting toasts. The first one is on screen. */
  const [queue, setQueue] = useState<readonly Toast[]>([])
  const [toasts] = useState(() => createToasts((toast) => setQueue((queue) => enqueue(queue, toast))))

  // Toasts also report a lost network, so their code loads ahead of time, but after the first page's, even on slow
  // phones. If that fails, the first toast tries again.
  useEffect(() => {
    afterFirstPaint()
      .then(() => delay(2 * TimeMs.SECOND))
      .then(ShownToast.preload)
      .catch(() => {})
  }, [])

  const toast = queue[0]
  const showNext = () => setQueue((queue) => queue.slice(1))
  const shownToast = toast && (
    <UIErrorBoundarySilent
      key={toast.id}
      renderError={() => <PlainToast toast={toast} onClosed={showNext} />}
    >
      <ShownToast toast={toast} transitionType={transitionType} onClosed={showNext} />
    </UIErrorBoundarySilent>
  )
  return (
    <ToastContext value={toasts}>
      {children}
      <AppRootPortal>
        <div id="default-toast-container" {...{ [ABOVE_LAYERS_ATTRIBUTE]: '' }}>
          {/* Always mounted: screen readers ignore a status that appears together with its text, but not an alert. */}
          <div role="status">{toast?.kind !== 'error' && shownToast}</div>
          {toast?.kind === 'error' && shownToast}
        </div>
      </AppRootPortal>
    </ToastContext>
  )
}
