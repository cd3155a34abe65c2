import { useEffectEvent } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import type { ActionData } from '@/core/navigation/url-actions/actionData'
import { UrlActionListener } from '@/core/navigation/url-actions/UrlActionListener'
import { useRouter } from '@/core/navigation/useRouter'
import { useMapInstance } from '../../engine/MapInstanceContext'
import { useMapFilters } from '../../filters/MapFilterContext'
import { useMapPage } from '../../MapPageContext'
import { fetchMapObjectById } from '../../record/fetchMapObjectById'

/** The map goes where the address of an action says, like that of any link. These do it, and some select an object. */
const MAP_URL_ACTIONS: readonly string[] = [
  UrlAction.SELECT_MAP_OBJECT,
  UrlAction.SELECT_MRL_FORT_MAP_OBJECT,
  UrlAction.ROUTE_TO_MAP_LOCATION,
  UrlAction.SHOW_POI_CHAT,
]

interface Props {
  selectRealityChannel: (game: string) => void
}

/** Does what links ask of the map. */
export function MapUrlActionHandler({ selectRealityChannel }: Props) {
  const environment = useRelayEnvironment()
  const { search } = useRouter().location
  const { isActivePage } = useQuillmarPage()
  const { setAutoCentering } = useMapInstance()
  const { selectedMapObjectId, selectMapObject } = useMapPage()
  const { setSelectedMapFilterTypes } = useMapFilters()

  const select = useEffectEvent((id: string) => {
    // Meanwhile another link may have come, or the person has chosen something else.
    if (selectedMapObjectId && selectedMapObjectId !== id) return
    selectMapObject(id)
    // Else a filter might hide it.
    setSelectedMapFilterTypes([])
  })

  /** Another channel forgets what was selected, so the object comes after it. */
  const fetchAndSelect = async (id: string) => {
    if (await fetchMapObjectById(environment, id)) select(id)
  }

  const act = (name: string, { game }: ActionData) => {
    if (!MAP_URL_ACTIONS.includes(name)) return false
    setAutoCentering(false)
    if (game && typeof game === 'string') selectRealityChannel(game)
    const id = new URLSearchParams(search).get(QueryKeys.map.mapObjId)
    if (id) fetchAndSelect(id).catch(console.error)
    return true
  }
  return <UrlActionListener isActive={isActivePage} onNewAction={act} />
}
