import { useTranslation } from 'react-i18next'
import { SPOTLIGHT_ID_ATTRIBUTE } from '@/accounts/onboarding/SPOTLIGHT_ID_ATTRIBUTE'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { isEmbedded } from '@/core/host/hostBridge'
import {
  getActivityCenterPath,
  getChannelMapPath,
  isMapPath,
} from '@/core/navigation/routes/activityCenterPaths'
import { useRouter } from '@/core/navigation/useRouter'
import { classNames } from '@/ui/classNames'
import { ListViewIcon } from '@/ui/icons/ListViewIcon'
import { MapViewIcon } from '@/ui/icons/MapViewIcon'
import { TestIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import styles from './ViewToggle.module.css'

interface Props {
  realityChannelId: string
  isMapClosed: boolean
}

/** Leads from the map to the list and back. It floats over both, so that it keeps the focus. */
export function ViewToggle({ realityChannelId, isMapClosed }: Props) {
  const { t } = useTranslation()
  const { location, navigate } = useRouter()
  const { showFeedbackToast } = useToast()
  const isAtEnd = useFeatureFlags().hasFeatureFlag(FeatureFlag.MRL_MAP_FILTERS)
  const isMap = isMapPath(location.pathname)

  const act = () => {
    if (isMapClosed) showFeedbackToast(t('DOWNLOAD_MRL_TO_USE_THIS_FEATURE'), 'none', true)
    else navigate((isMap ? getActivityCenterPath : getChannelMapPath)(realityChannelId))
  }
  return (
    <button
      type="button"
      className={classNames(
        styles.toggle,
        isMap && styles.overMap,
        isAtEnd && styles.atEnd,
        isEmbedded && styles.embedded,
      )}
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
