import { useEffect, useEffectEvent, useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { getChannelMapPath } from '@/core/navigation/routes/activityCenterPaths'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { type PendingAction, useUrlAction } from '@/core/navigation/url-actions/UrlActionContext'
import { useNavigate } from '@/core/navigation/useNavigate'
import { fetchMapObjectById } from '@/map/record/fetchMapObjectById'
import { useDialog } from '@/ui/dialogs/useDialog'
import { useToast } from '@/ui/toasts/ToastContext'
import { useReportFailure } from '@/ui/toasts/useReportFailure'

const EventDetailsQR = lazyPart(() => import('@/meetups/details/EventDetailsQR'))

const ENTRY_DATA = { entryPoint: 'MapAll' }

const MAP_ACTIONS: readonly string[] = [
  UrlAction.SELECT_MAP_OBJECT,
  UrlAction.ROUTE_TO_MAP_LOCATION,
  UrlAction.SHOW_POI_CHAT,
]

interface Props {
  /** Selects the channel of a game. Returns nothing if it has none, or its map is closed. */
  selectRealityChannel: (game: string) => { id: string } | undefined
}

/**
 * Follows links to the map for people who have no access to Morletta's: to another game's map, or to a meetup, which
 * opens over the list. Other links say why they lead nowhere, and keep waiting until a map is open to them.
 */
export default function LinkWithoutMap({ selectRealityChannel }: Props) {
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const { isActivePage } = useQuillmarPage()
  const { pendingAction, consumeAction } = useUrlAction()
  const { t } = useTranslation()
  const { showFeedbackToast } = useToast()
  const reportFailure = useReportFailure('LinkWithoutMap')
  /** People may come back to this page while a link is waiting. */
  const explained = useRef<PendingAction>(null)
  const page = useDialog((eventId: string, controls) => (
    <EventDetailsQR {...controls} eventId={eventId} entryData={ENTRY_DATA} />
  ))

  const follow = useEffectEvent(async (action: PendingAction, signal: AbortSignal) => {
    const { actionName, actionData, mapSearch } = action
    const { game } = actionData
    if (!mapSearch) return
    const channel = game && typeof game === 'string' ? selectRealityChannel(game) : undefined
    // There, the action is still waiting.
    if (channel) return navigate(getChannelMapPath(channel.id) + mapSearch, { replace: true })
    if (!MAP_ACTIONS.includes(actionName)) return
    const id = new URLSearchParams(mapSearch).get(QueryKeys.map.mapObjId)
    try {
      const found = id ? await fetchMapObjectById(environment, id) : null
      if (signal.aborted) return
      if (found?.event) {
        consumeAction()
        page.open(found.event.id)
      } else if (explained.current !== action) {
        explained.current = action
        showFeedbackToast(t('DOWNLOAD_MRL_TO_USE_THIS_FEATURE'), 'none', true)
      }
    } catch (error) {
      if (!signal.aborted) reportFailure('openLinkedMeetup', 'follow', error)
    }
  })
  useEffect(() => {
    if (!isActivePage || !pendingAction) return
    const controller = new AbortController()
    void follow(pendingAction, controller.signal)
    return () => controller.abort()
  }, [isActivePage, pendingAction])
  return page.dialog
}
