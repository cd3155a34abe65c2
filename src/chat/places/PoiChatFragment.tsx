import { useMemo } from 'react'
import { graphql } from 'react-relay'
import type { GenericChatFragment_ephemeralChat$key } from '@/__generated__/GenericChatFragment_ephemeralChat.graphql'
import type { PoiChatFragment_mapObject$key } from '@/__generated__/PoiChatFragment_mapObject.graphql'
import type { PoiChatFragment_me$key } from '@/__generated__/PoiChatFragment_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { GenericChatFragment } from './GenericChatFragment'

const HostRaidButton = lazyPart(() => import('@/raids/cards/HostRaidButton'))
const PoiChatFlareButton = lazyPart(() => import('@/raids/flares/PoiChatFlareButton'))
const OpenMrlButton = lazyPart(async () => ({
  default: (await import('@/map/objects/open-in-game/OpenMrlButton')).OpenMrlButton,
}))

interface Props {
  me: PoiChatFragment_me$key
  mapObject: PoiChatFragment_mapObject$key
  ephemeralChat: GenericChatFragment_ephemeralChat$key
}

/** The chat of a gym, in which people light flares. */
export function PoiChatFragment({ ephemeralChat, ...props }: Props) {
  const me = useFragmentData(
    graphql`
      fragment PoiChatFragment_me on User {
        ...GenericChatFragment_me
        ...HostRaidButton_me
        ...PoiChatFlareButton_me
      }
    `,
    props.me,
  )
  const mapObject = useFragmentData(
    graphql`
      fragment PoiChatFragment_mapObject on MapObject {
        mrlGym {
          name
          beacons {
            user {
              id
            }
          }
          raid {
            startTime
          }
        }
        ...HostRaidButton_mapObject
        ...OpenMrlButton_mapObject
        ...PoiChatFlareButton_mapObject
      }
    `,
    props.mapObject,
  )
  const { name = '', beacons, raid } = mapObject.mrlGym ?? {}
  const userIdsWithBeacons = useMemo(() => beacons?.map(({ user }) => user.id), [beacons])
  const isRaidToCome = () => raid != null && toDeviceTime(raid.startTime) > Date.now()
  return (
    <GenericChatFragment
      me={me}
      ephemeralChat={ephemeralChat}
      placeName={name}
      startTime={isRaidToCome() ? undefined : raid?.startTime}
      userIdsWithBeacons={userIdsWithBeacons}
      hidesBlockedMembers
      getTrackedFacts={() => ({ gymPhase: isRaidToCome() ? 'raid-start' : 'gym' })}
    >
      <HostRaidButton me={me} mapObject={mapObject} fill="outline" color="secondary" size="small" />
      <PoiChatFlareButton me={me} mapObject={mapObject} />
      <OpenMrlButton mapObject={mapObject} />
    </GenericChatFragment>
  )
}
