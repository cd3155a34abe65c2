import { throttle } from 'es-toolkit'
import arrowDown from 'ionicons/svg/arrow-down.svg?raw'
import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { TimeMs } from '@/core/time/TimeMs'
import { classNames } from '../classNames'
import { UIPortal } from '../pages/UIPortal'
import { UIIcon } from '../text/UIIcon'
import { useToast } from '../toasts/ToastContext'
import styles from './PullToRefresh.module.css'
import { type PullToRefreshGestureOptions, usePullToRefreshGesture } from './usePullToRefreshGesture'

const REFRESH_INTERVAL_MS = 3 * TimeMs.SECOND

interface Props
  extends Pick<
    PullToRefreshGestureOptions,
    'scrollableViewport' | 'translateContainer' | 'triggerDistancePx'
  > {
  /** The element that `translateContainer` moves. The arrow waits above its top edge. */
  viewportWrapper: HTMLElement
  /** Called at most once every three seconds. */
  onRefresh: () => void
}

/**
 * Lets a finger pull a screen's content down to refresh it. Later changes of its props are ignored, callbacks included:
 * to change the elements, give it a new `key`. Most screens want a `RefreshableView`, which does all this.
 */
export function PullToRefresh(props: Props) {
  const [{ viewportWrapper, onRefresh, ...gesture }] = useState(props)
  const [portalId] = useState(() => `ptr-ui-${crypto.randomUUID()}`)
  const [isPulledFarEnough, setIsPulledFarEnough] = useState(false)
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const pull = useEffectEvent(() => {
    if (!navigator.onLine) showErrorToast(t('OFFLINE'), true)
    onRefresh()
  })
  const [refresh] = useState(() => throttle(() => pull(), REFRESH_INTERVAL_MS, { edges: ['leading'] }))
  const { enableGesture, disableGesture } = usePullToRefreshGesture({
    ...gesture,
    denoteReleaseTrigger: setIsPulledFarEnough,
    onRelease: refresh,
  })

  useLayoutEffect(() => {
    const place = document.createElement('div')
    place.id = portalId
    place.className = styles.root!
    viewportWrapper.prepend(place)
    enableGesture()
    return () => {
      disableGesture()
      place.remove()
    }
  }, [viewportWrapper, portalId, enableGesture, disableGesture])

  return (
    <UIPortal portalId={portalId}>
      <div className={styles.negativeOverscrollCtn}>
        <UIIcon
          icon={arrowDown}
          size={20}
          color="medium"
          className={classNames(styles.icon, isPulledFarEnough && styles.up)}
        />
      </div>
    </UIPortal>
  )
}
