import { useEffectEvent } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { usePoiChat } from '@/chat/places/PoiChatContext'
import { isCancelled } from '@/core/http/isCancelled'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import type { ActionData } from '@/core/navigation/url-actions/actionData'
import { useUrlAction } from '@/core/navigation/url-actions/UrlActionContext'
import { UrlActionListener } from '@/core/navigation/url-actions/UrlActionListener'
import { useRouter } from '@/core/navigation/useRouter'
import { delay } from '@/core/time/timeout'
import { usePostCreation } from '@/posts/create/PostCreationContext'
import { useInterruptControl } from '@/ui/layers/InterruptControlContext'
import { useToast } from '@/ui/toasts/ToastContext'
import { useMapInstance } from '../../engine/MapInstanceContext'
import { useMapFilters } from '../../filters/MapFilterContext'
import { useMapPage } from '../../MapPageContext'
import { fetchMapObjectById } from '../../record/fetchMapObjectById'
import { MapObjectType } from '../../record/MapObjectType'

/** The actions of links that move the map. The address has the position, and for some also the object to select. */
const MAP_URL_ACTIONS: readonly string[] = [
  UrlAction.SELECT_MAP_OBJECT,
  UrlAction.SELECT_MRL_FORT_MAP_OBJECT,
  UrlAction.ROUTE_TO_MAP_LOCATION,
  UrlAction.SHOW_POI_CHAT,
  UrlAction.SHOW_CREATE_POST,
]

/** How long the map may take to show another channel. Without a network, the request fails sooner. */
const CHANNEL_CHANGE_MS = 500

interface Props {
  selectRealityChannel?: (game: string) => void
}

/** Handles links that open a position or an object on the map. */
export function MapUrlActionHandler({ selectRealityChannel }: Props) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const environment = useRelayEnvironment()
  const { search } = useRouter().location
  const { isActivePage } = useQuillmarPage()
  const { setAutoCentering } = useMapInstance()
  const { selectedMapObjectId, selectMapObject, resetMapSelection } = useMapPage()
  const { setSelectedMapFilterTypes } = useMapFilters()
  const poiChat = usePoiChat()
  const { pendingAction } = useUrlAction()
  const { dismissAllActiveInterrupts } = useInterruptControl()
  const { handleShowCreatePostFromUrl } = usePostCreation()

  const finish = useEffectEvent((id: string, isAvailable: boolean, opensChat: boolean) => {
    // In the meantime another link may have been opened, or the person has selected another object.
    if (selectedMapObjectId && selectedMapObjectId !== id) return
    if (isAvailable) {
      selectMapObject(id)
      // Otherwise a filter might hide the object.
      setSelectedMapFilterTypes([])
    }
    if (opensChat && isActivePage) poiChat?.viewPoiChat(id)
  })

  /** Selects the object after the request, since a change of the channel ends the selection. */
  const fetchAndSelect = async (id: string, opensChat: boolean) => {
    let isAvailable = true
    try {
      const found = await fetchMapObjectById(environment, id)
      // Posts expire after a day, but links to them don't.
      const isLostPost = found?.mapObjectType === MapObjectType.POST && !found.post
      if (isLostPost) showErrorToast(t('SORRY_THIS_POST_IS_NO_LONGER_AVAILABLE'))
      isAvailable = found !== null && !isLostPost
    } catch (error) {
      if (isCancelled(error)) return
      // The object may be there. Its card says what is wrong, and asks again.
      await delay(CHANNEL_CHANGE_MS)
    }
    finish(id, isAvailable, opensChat)
  }

  /** The form lies where the selected object's card and the chat of a place would be. */
  const createPost = (data: ActionData) => {
    resetMapSelection()
    poiChat?.hidePoiChat()
    dismissAllActiveInterrupts()
    // The map may have written its own position into the page's address by then.
    handleShowCreatePostFromUrl(pendingAction!.mapSearch, data)
    return true
  }

  const act = (name: string, data: ActionData) => {
    if (!MAP_URL_ACTIONS.includes(name)) return false
    const { game } = data
    setAutoCentering(false)
    if (game && typeof game === 'string') selectRealityChannel?.(game)
    if (name === UrlAction.SHOW_CREATE_POST) return createPost(data)
    const id = new URLSearchParams(search).get(QueryKeys.map.mapObjId)
    if (name === UrlAction.SELECT_MAP_OBJECT) poiChat?.hidePoiChat()
    if (id) void fetchAndSelect(id, name === UrlAction.SHOW_POI_CHAT)
    return true
  }
  return <UrlActionListener isActive={isActivePage} onNewAction={act} />
}
