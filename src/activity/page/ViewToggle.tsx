import { type RefObject, useLayoutEffect, useRef } from 'react'
import { SPOTLIGHT_ID_ATTRIBUTE } from '@/accounts/onboarding/SPOTLIGHT_ID_ATTRIBUTE'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import {
  getActivityCenterPath,
  getChannelMapPath,
  isMapPath,
} from '@/core/navigation/routes/activityCenterPaths'
import { useUrlAction } from '@/core/navigation/url-actions/UrlActionContext'
import { useRouter } from '@/core/navigation/useRouter'
import { classNames } from '@/ui/classNames'
import { ListViewIcon } from '@/ui/icons/ListViewIcon'
import { MapViewIcon } from '@/ui/icons/MapViewIcon'
import { canMoveFocus } from '@/ui/layers/canMoveFocus'
import { TestIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import styles from './ViewToggle.module.css'

interface Props {
  realityChannelId: string
  /** The map can't be opened. A tap on the toggle says why. */
  isMapClosed?: boolean
  /**
   * The toggle that had the focus when it was pressed. It is shared, so that the other view's toggle can take over the
   * focus.
   */
  leftToggle: RefObject<HTMLElement | null>
}

/** Switches between the map and the list. Each of the two has its own toggle in its corner. */
export function ViewToggle({ realityChannelId, isMapClosed = false, leftToggle }: Props) {
  const { t } = useTranslation()
  const { location, navigate } = useRouter()
  const { pendingAction } = useUrlAction()
  const { showFeedbackToast } = useToast()
  const isAtEnd = useFeatureFlags().hasFeatureFlag(FeatureFlag.MRL_MAP_FILTERS)
  const isMap = isMapPath(location.pathname)

  const button = useRef<HTMLButtonElement>(null)
  const { isInteractive } = useQuillmarPage()
  useLayoutEffect(() => {
    const left = leftToggle.current
    if (!isInteractive || !left) return
    leftToggle.current = null
    if (canMoveFocus(left)) button.current!.focus({ preventScroll: true })
  }, [isInteractive, leftToggle])

  const act = () => {
    if (isMapClosed) return showFeedbackToast(t('DOWNLOAD_MRL_TO_USE_THIS_FEATURE'), 'none', true)
    leftToggle.current = document.activeElement === button.current ? button.current : null
    if (isMap) navigate(getActivityCenterPath(realityChannelId))
    else navigate(getChannelMapPath(realityChannelId) + (pendingAction?.mapSearch ?? ''))
  }
  return (
    <button
      ref={button}
      type="button"
      className={classNames(styles.toggle, isMap && styles.overMap, isAtEnd && styles.atEnd)}
      aria-disabled={isMapClosed}
      data-test-id={isMap ? TestIds.ActivityCenterListBtnId : TestIds.ActivityCenterMapBtnId}
      {...{ [SPOTLIGHT_ID_ATTRIBUTE]: 'spotlight-map-toggle' }}
      onClick={act}
    >
      {isMap ? <ListViewIcon /> : <MapViewIcon />}
      <UIText weight="bold">{t(isMap ? 'LIST' : 'MAP')}</UIText>
    </button>
  )
}
