import { getActivityCenterPath } from '@/core/navigation/routes/activityCenterPaths'
import {
  getClubChannelInvitePath,
  getClubFeedEventPath,
  getClubFeedPath,
  getClubInvitePath,
  getClubsRootPath,
} from '@/core/navigation/routes/clubPaths'
import { getMapObjectPath } from '@/core/navigation/routes/mapObjectPaths'
import { getDmChannelPath, getMessagesPath } from '@/core/navigation/routes/messagePaths'
import type { DeepLinkParams } from './decodeDeepLinkParams'
import {
  getCreatePostDeepLinkPath,
  getMrlFortDeepLinkPath,
  getRealityChannelSelectionPath,
} from './mapActionPaths'

/** Browsers read "." and ".." in a path as steps, so such an id would lead to another page. */
const asId = (text = ''): string => (text === '.' || text === '..' ? '' : text)

function mapToClubs({ CLUB_ID, CHANNEL_ID, INVITE }: DeepLinkParams): string {
  const clubId = asId(CLUB_ID)
  const channelId = asId(CHANNEL_ID)
  if (!clubId) return getClubsRootPath()
  return channelId
    ? getClubChannelInvitePath(clubId, channelId, Boolean(INVITE))
    : getClubInvitePath(clubId, Boolean(INVITE))
}

function mapToFeed({ CLUB_ID, EVENT_ID }: DeepLinkParams): string | null {
  const clubId = asId(CLUB_ID)
  if (!clubId) return null
  return EVENT_ID ? getClubFeedEventPath(clubId, EVENT_ID) : getClubFeedPath(clubId)
}

function mapToMap(params: DeepLinkParams): string {
  const { CREATE_POST, MRL_FORT_ID, MAP_OBJECT_ID, LAT, LNG, GAME } = params
  if (CREATE_POST) return getCreatePostDeepLinkPath(params)
  if (MRL_FORT_ID) return getMrlFortDeepLinkPath(params)
  if (MAP_OBJECT_ID) return getMapObjectPath(LAT, LNG, MAP_OBJECT_ID, GAME)
  return getRealityChannelSelectionPath(GAME)
}

/** The address in the app to which a link leads. Null when it only opens the app. */
export function mapDeepLinkToRoute(params: DeepLinkParams): string | null {
  switch (params.ROUTE) {
    case 'clubs':
      return mapToClubs(params)
    case 'feed':
      return mapToFeed(params)
    case 'map':
      return mapToMap(params)
    case 'activity-center':
      return getActivityCenterPath(undefined, params.ACTION, params.ACTION_DATA)
    case 'messages': {
      const channelId = asId(params.CHANNEL_ID)
      return channelId ? getDmChannelPath(channelId) : getMessagesPath()
    }
    default:
      return null
  }
}
