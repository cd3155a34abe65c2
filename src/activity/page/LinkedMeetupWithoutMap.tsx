import { useEffect, useEffectEvent } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { lazyPart } from '@/core/loading/lazyPart'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { useUrlAction } from '@/core/navigation/url-actions/UrlActionContext'
import { fetchMapObjectById } from '@/map/record/fetchMapObjectById'
import { useDialog } from '@/ui/dialogs/useDialog'
import { useReportFailure } from '@/ui/toasts/useReportFailure'

const EventDetailsQR = lazyPart(() => import('@/meetups/details/EventDetailsQR'))

const ENTRY_DATA = { entryPoint: 'MapAll' }

/**
 * Opens the meetup that a link wants to show on the map, for people who have no access to that. Other links to the map
 * keep waiting until they have.
 */
export default function LinkedMeetupWithoutMap() {
  const environment = useRelayEnvironment()
  const { isActivePage } = useQuillmarPage()
  const { pendingAction, consumeAction } = useUrlAction()
  const reportFailure = useReportFailure('LinkedMeetupWithoutMap')
  const page = useDialog((eventId: string, controls) => (
    <EventDetailsQR {...controls} eventId={eventId} entryData={ENTRY_DATA} />
  ))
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
