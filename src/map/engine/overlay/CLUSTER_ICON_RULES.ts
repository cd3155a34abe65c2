import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { BadgeGrant } from '@/ui/badges/BadgeGrant'
import type { ClusterDotIcon } from './atlases/CLUSTER_DOT_ICONS'
import type { OverlayMapObject } from './getMapObjectPosition'

interface Rule {
  icon: ClusterDotIcon
  isFor(mapObject: OverlayMapObject, now: number): boolean
}

const isLive = ({ event }: OverlayMapObject, now: number): boolean => {
  const [start, end] = [event?.eventTime, event?.eventEndTime].map((time) => parseTimestampMs(time ?? ''))
  return start! <= now && now <= end!
}

const isActive = ({ mrlGym }: OverlayMapObject) =>
  Boolean(mrlGym?.beacons.length || mrlGym?.chat?.members?.length)

const ofKind = (mapObjectType: string) => (mapObject: OverlayMapObject) =>
  mapObject.mapObjectType === mapObjectType

const isGym = ofKind('MRL_GYM')
const isMeetup = (mapObject: OverlayMapObject) =>
  ofKind('EVENT')(mapObject) && !mapObject.event?.badgeGrants.length
const isMarked = (mapObject: OverlayMapObject, ...grants: BadgeGrant[]) =>
  ofKind('CA_EVENT')(mapObject) && grants.some((grant) => mapObject.event?.badgeGrants.includes(grant))
const isClubOf = (grant: BadgeGrant) => (mapObject: OverlayMapObject) =>
  ofKind('CLUB')(mapObject) && Boolean(mapObject.club?.badgeGrants.includes(grant))

const { MARKED_CA_EVENT, MARKED_CL_EVENT, MARKED_GRIMH_CA_EVENT } = BadgeGrant

/**
 * The first rule that matches an object decides its dot. Dots of later rules are drawn above those of earlier ones.
 * Objects that match no rule get the `default` dot, below all others.
 */
export const CLUSTER_ICON_RULES: readonly Rule[] = [
  { icon: 'gym', isFor: (mapObject) => isGym(mapObject) && !mapObject.mrlGym?.raid && !isActive(mapObject) },
  { icon: 'park', isFor: ofKind('PARK') },
  { icon: 'post', isFor: ofKind('POST') },
  { icon: 'route', isFor: ofKind('MRL_ROUTE') },
  { icon: 'raid', isFor: (mapObject) => isGym(mapObject) && !isActive(mapObject) },
  { icon: 'powerspot', isFor: ofKind('MRL_POWERSPOT') },
  { icon: 'playground', isFor: ofKind('MRL_NIMBRA_SOCIAL') },
  { icon: 'active', isFor: isActive },
  {
    icon: 'default',
    isFor: (mapObject) => ofKind('CLUB')(mapObject) && !mapObject.club?.badgeGrants.length,
  },
  { icon: 'grhCaEntity', isFor: isClubOf(BadgeGrant.MARKED_GRIMH_CA_CLUB) },
  { icon: 'clEntity', isFor: isClubOf(BadgeGrant.MARKED_CL_CLUB) },
  { icon: 'caEntity', isFor: isClubOf(BadgeGrant.MARKED_CA_CLUB) },
  { icon: 'event', isFor: (mapObject, now) => isMeetup(mapObject) && !isLive(mapObject, now) },
  {
    icon: 'grhCaEntity',
    isFor: (mapObject, now) => isMarked(mapObject, MARKED_GRIMH_CA_EVENT) && !isLive(mapObject, now),
  },
  {
    icon: 'clEntity',
    isFor: (mapObject, now) => isMarked(mapObject, MARKED_CL_EVENT) && !isLive(mapObject, now),
  },
  {
    icon: 'caEntity',
    isFor: (mapObject, now) => isMarked(mapObject, MARKED_CA_EVENT) && !isLive(mapObject, now),
  },
  { icon: 'active', isFor: isMeetup },
  { icon: 'grhCaEntity', isFor: (mapObject) => isMarked(mapObject, MARKED_GRIMH_CA_EVENT) },
  { icon: 'activeCaClEvent', isFor: (mapObject) => isMarked(mapObject, MARKED_CA_EVENT, MARKED_CL_EVENT) },
]

/** With `useSingleColorForGymDots`, as in the location picker, all gyms have the same colour. */
const ONE_COLOUR: Partial<Record<ClusterDotIcon, ClusterDotIcon>> = { raid: 'gym', active: 'gym' }

export function findClusterIcon(
  mapObject: OverlayMapObject,
  now: number,
  useSingleColorForGymDots = false,
): { icon: ClusterDotIcon; index: number } {
  const place = CLUSTER_ICON_RULES.findIndex(({ isFor }) => isFor(mapObject, now))
  const icon = CLUSTER_ICON_RULES[place]?.icon ?? 'default'
  const isPlain = useSingleColorForGymDots && isGym(mapObject)
  return { icon: (isPlain && ONE_COLOUR[icon]) || icon, index: place + 1 }
}
