import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { ActivityCenterRoutes } from '@/core/navigation/routes/routePatterns'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { encodeActionData } from '@/core/navigation/url-actions/actionData'
import { mergeQuery } from '@/core/url/query'
import type { DeepLinkParams } from './decodeDeepLinkParams'

const getPath = (search: string): string => `${ActivityCenterRoutes.deprecatedMap}?${search}`

/** The map at a place, with a URL action. The data is already encoded for the address by `encodeActionData`. */
function getActionPath({ LAT, LNG }: DeepLinkParams, action: string, data: object): string {
  const place = mergeQuery({ [QueryKeys.map.lat]: LAT || undefined, [QueryKeys.map.lng]: LNG || undefined })
  const { action: actionKey, actionData } = QueryKeys.root
  return getPath(`${place && `${place}&`}${actionKey}=${action}&${actionData}=${encodeActionData(data)}`)
}

/** Opens the form for a post about a photo, which a game may have uploaded beforehand. */
export const getCreatePostDeepLinkPath = (params: DeepLinkParams): string =>
  getActionPath(params, UrlAction.SHOW_CREATE_POST, {
    game: params.GAME,
    photoId: params.PHOTO_ID,
    unModeratedPhotoId: params.UN_MODERATED_PHOTO_ID,
    showSharePrompt: params.SHARE_PROMPT,
  })

/** Selects something that Morletta knows by an id of its own. */
export const getMrlFortDeepLinkPath = (params: DeepLinkParams): string =>
  getActionPath(params, UrlAction.SELECT_MRL_FORT_MAP_OBJECT, {
    game: params.GAME,
    mrlFortId: params.MRL_FORT_ID,
  })

/** Opens a game's channel. Here `mergeQuery` encodes the data once more, which `decodeActionData` undoes. */
export const getRealityChannelSelectionPath = (game?: string): string =>
  getPath(
    mergeQuery({
      [QueryKeys.root.action]: UrlAction.SELECT_REALITY_CHANNEL,
      [QueryKeys.root.actionData]: encodeActionData({ game }),
    }),
  )
