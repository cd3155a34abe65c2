import { ShareRecipientSource } from '@/chat/share/ShareRecipient'
import type { Translate } from '@/core/i18n/useTranslation'
import { buildMapObjectDeepLink } from '@/core/navigation/deep-links/buildMapObjectDeepLink'
import { GameCode } from '@/core/tables/GameCode'
import { STATIC_ASSETS } from '@/core/tables/staticAssets'
import { getMapObjectState, type MapObjectState } from '@/raids/rules/getMapObjectState'
import type { ShareRequest } from './ShareMapObjectPaneContext'
import { type SharedMapObject, ShareMapObjectPresentationByKind } from './ShareMapObjectPresentationByKind'

const ACTIVE_RAID_PHASES: readonly MapObjectState[] = ['raid-start', 'raid-egg', 'raid-boss']
const SOURCES = [ShareRecipientSource.DM, ShareRecipientSource.CLUB]

/** Everything that is shared about a map object in its present state. */
export function createShareRequest(t: Translate, mapObject: SharedMapObject): ShareRequest {
  const { id, mrlGym, mrlPowerspot, mrlRoute, mrlNimbraSocial, generic, grhGatheringPoint } = mapObject
  const state = getMapObjectState(mapObject)
  /** These have a title of their own, and their link names no game. */
  const place = generic ?? grhGatheringPoint
  const location = (mrlRoute?.startPoi ?? mrlGym ?? mrlPowerspot ?? mrlNimbraSocial ?? place)?.location
  const { imageUrl, getTranslatedTitle } = ShareMapObjectPresentationByKind[state]
  const preview = place
    ? { title: place.name, description: generic?.description, image: STATIC_ASSETS.GENERIC_SHARE }
    : { title: getTranslatedTitle(t, mapObject), image: imageUrl }
  return {
    mapObjectId: id,
    externalLinkTitle: preview.title,
    externalLinkUrl: buildMapObjectDeepLink(
      { mapObjectId: id, location, game: place ? '' : GameCode.MRL },
      preview,
    ),
    analyticsPayload: { dropId: id, ...(mrlGym && { hasRaid: ACTIVE_RAID_PHASES.includes(state) }) },
    sources: SOURCES,
  }
}
