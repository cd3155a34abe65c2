import { type PropsWithChildren, useMemo } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useUIBreakpoint } from '@/ui/viewport/UIBreakpointContext'
import type { WebFilterMenus } from '../MapFilterContext'
import { MapFilterProvider } from '../MapFilterProvider'
import { FilterMenuModal } from './FilterMenuModal'
import { getWebFilterRules } from './getWebFilterRules'

interface Props extends PropsWithChildren {
  realityChannelId: string
  isWithinSuperMegaPreviewWindow?: boolean
}

/**
 * The filters of the map on the discovery site, in place of `MapFilterProvider`. Its pages are not in this repository,
 * see `WEBSITE_ROUTES`.
 */
export function WebMapFilterProvider({ isWithinSuperMegaPreviewWindow = false, ...props }: Props) {
  const { isMobile } = useUIBreakpoint()
  const showsEligibleGyms = useFeatureFlags().hasFeatureFlag(FeatureFlag.GAME_MAP_MEGA_ENHANCED_ELIGIBLE_GYMS)
  const webRules = useMemo(
    () => getWebFilterRules({ isWithinSuperMegaPreviewWindow, showsEligibleGyms }),
    [isWithinSuperMegaPreviewWindow, showsEligibleGyms],
  )
  const webMenus = useMemo(
    (): WebFilterMenus => ({ menuVariant: isMobile ? 'mobileWeb' : 'desktopWeb', FilterMenuModal }),
    [isMobile],
  )
  return <MapFilterProvider {...props} webRules={webRules} webMenus={webMenus} />
}
