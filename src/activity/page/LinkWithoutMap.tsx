import { useEffect, useEffectEvent } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { lazyPart } from '@/core/loading/lazyPart'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { getChannelMapPath } from '@/core/navigation/routes/activityCenterPaths'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { useUrlAction } from '@/core/navigation/url-actions/UrlActionContext'
import { useNavigate } from '@/core/navigation/useNavigate'
import { fetchMapObjectById } from '@/map/record/fetchMapObjectById'
import { useDialog } from '@/ui/dialogs/useDialog'
import { useReportFailure } from '@/ui/toasts/useReportFailure'

const EventDetailsQR = lazyPart(() => import('@/meetups/details/EventDetailsQR'))

const ENTRY_DATA = { entryPoint: 'MapAll' }

interface Props {
  /** Selects the channel of a game. Returns nothing if it has none, or its map is closed. */
  selectRealityChannel: (game: string) => { id: string } | undefined
}

/**
 * Follows links to the map for people who have no access to Morletta's: to another game's map, or to a meetup, which
 * opens over the list. Other links keep waiting until they have access.
 */
export default function LinkWithoutMap({ selectRealityChannel }: Props) {
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const { isActivePage } = useQuillmarPage()
  const { pendingAction, consumeAction } = useUrlAction()
  const reportFailure = useReportFailure('LinkWithoutMap')
  const page = useDialog((eventId: string, controls) => (
    <EventDetailsQR {...controls} eventId={eventId} entryData={ENTRY_DATA} />
  ))
  const openOtherMap = useEffectEvent(() => {
    const { actionData, mapSearch } = pendingAction!
    const { game } = actionData
    if (!mapSearch || !game || typeof game !== 'string') return
    const channel = selectRealityChannel(game)
    // There, the action is still waiting.
    if (channel) navigate(getChannelMapPath(channel.id) + mapSearch, { replace: true })
  })
  useEffect(() => {
    if (isActivePage && pendingAction) openOtherMap()
  }, [isActivePage, pendingAction])

  const isMeant = isActivePage && pendingAction?.actionName === UrlAction.SELECT_MAP_OBJECT
  const mapObjectId = isMeant && new URLSearchParams(pendingAction.mapSearch).get(QueryKeys.map.mapObjId)

  const follow = useEffectEvent(async (id: string, signal: AbortSignal) => {
    try {
      const found = await fetchMapObjectById(environment, id)
      if (signal.aborted || !found?.event) return
      consumeAction()
      page.open(found.event.id)
    } catch (error) {
      if (!signal.aborted) reportFailure('openLinkedMeetup', 'follow', error)
    }
  })
  useEffect(() => {
    if (!mapObjectId) return
    const controller = new AbortController()
    void follow(mapObjectId, controller.signal)
    return () => controller.abort()
  }, [mapObjectId])
  return page.dialog
}
