import { useEffect, useRef } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useUtmSource } from '@/core/analytics/UtmSourceContext'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { UrlActionListener } from '@/core/navigation/url-actions/UrlActionListener'
import { useRouter } from '@/core/navigation/useRouter'
import { useDialog } from '@/ui/dialogs/useDialog'
import type { ActivityCenterContentProps } from '../frame/ActivityCenterContentProps'
import { ActivityCenterSlideId } from '../frame/slides/ActivityCenterSlideId'
import { useActivityCenterView } from '../frame/slides/ActivityCenterViewContext'
import { NearbyMeetupsPane } from './NearbyMeetupsPane'

/** Time for the new channel to render before the pane opens over it. */
const PANE_DELAY_MS = 100

interface Props extends Pick<ActivityCenterContentProps, 'realityChannelId' | 'sources'> {
  changeRealityChannelForGame?: (game: unknown) => void
}

/** Opens what the URL's action names: the meetups of Morletta's community, or those near the person. */
export function ActivityCenterUrlActions({ changeRealityChannelForGame, ...channel }: Props) {
  const { isActivePage } = useQuillmarPage()
  const { location } = useRouter()
  const { handleUtmParameters } = useUtmSource()
  const { trackClientAction } = useAnalytics()
  const { showView } = useActivityCenterView()
  const { open, dialog } = useDialog((_, { isOpen, ...controls }) => (
    <NearbyMeetupsPane {...channel} {...controls} isOpen={isOpen && isActivePage} />
  ))
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const act = (name: string, game: unknown) => {
    if (name === UrlAction.AC_SHOW_COMMUNITY_EVENTS) {
      changeRealityChannelForGame?.('MRL')
      handleUtmParameters(location.search)
      void trackClientAction('ViewCommunityEventList', { entryPoint: 'URLAction' })
      showView(ActivityCenterSlideId.MRL_COMMUNITY_EVENTS)
      return true
    }
    if (name === UrlAction.AC_SHOW_NEARBY_EVENTS) {
      changeRealityChannelForGame?.(game)
      handleUtmParameters(location.search)
      timer.current = setTimeout(open, PANE_DELAY_MS)
      return true
    }
    return false
  }
  return (
    <>
      <UrlActionListener isActive={isActivePage} onNewAction={(name, { game }) => act(name, game)} />
      {dialog}
    </>
  )
}
