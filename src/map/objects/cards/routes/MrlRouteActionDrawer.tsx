import flag from 'ionicons/svg/flag-outline.svg?raw'
import { graphql } from 'react-relay'
import type { MrlRouteActionDrawer_mrlRoute$key } from '@/__generated__/MrlRouteActionDrawer_mrlRoute.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'
import { useShowReportRoute } from './useShowReportRoute'

interface Props extends DialogControls {
  mrlRoute: MrlRouteActionDrawer_mrlRoute$key
  /** Says how to report a route in the game. */
  showInstructions: () => void
}

/** What somebody can do about a route. */
export function MrlRouteActionDrawer({ mrlRoute: key, showInstructions, ...controls }: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { trackClientAction } = useAnalytics()
  const mrlRoute = useFragmentData(
    graphql`
      fragment MrlRouteActionDrawer_mrlRoute on MRLRoute {
        name
        ...useShowReportRoute_mrlRoute
      }
    `,
    key,
  )
  const showReportRoute = useShowReportRoute(mrlRoute)

  const report = () => {
    controls.close()
    if (hasFeatureFlag(FeatureFlag.ENABLE_ROUTE_REPORTING)) return showReportRoute()
    void trackClientAction('ClickReportMrlRoute', {})
    showInstructions()
  }
  return (
    <ActionSheet title={mrlRoute.name} {...controls}>
      <ActionSheetItem icon={flag} onClick={report}>
        {t('REPORT_ROUTE')}
      </ActionSheetItem>
    </ActionSheet>
  )
}
