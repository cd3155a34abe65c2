import { useMemo } from 'react'
import { graphql } from 'react-relay'
import type { GymChatMark_me$key } from '@/__generated__/GymChatMark_me.graphql'
import type { GymFlareTimer_me$key } from '@/__generated__/GymFlareTimer_me.graphql'
import type { MrlGymMarker_mrlGym$key } from '@/__generated__/MrlGymMarker_mrlGym.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { joinList } from '@/core/i18n/joinTexts'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useRerender } from '@/core/time/useRerender'
import { type GymRaidPhase, getGymRaidPhase } from '@/raids/rules/getGymRaidPhase'
import { TestListIds } from '@/ui/test-ids'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { MapMarkerZIndex } from '../../../engine/markers/MapMarkerZIndex'
import { BattlePicture } from '../battles/BattlePicture'
import { MapMarkerIcon } from '../icon/MapMarkerIcon'
import { MarkerButton, type MarkerProps } from '../MarkerButton'
import { MarkerCount } from '../MarkerCount'
import { GymChatMark } from './GymChatMark'
import { GymFlareTimer } from './GymFlareTimer'
import { GymRaidTimer } from './GymRaidTimer'
import { getGymActivity } from './getGymActivity'

interface Phase {
  name: TextKey
  picture?: 'eggImageUrl' | 'bossImageUrl'
  /** The size of the picture, in px. */
  size?: number
}

const PHASES: Record<GymRaidPhase, Phase> = {
  gym: { name: 'MAP_MARKER_GYM' },
  'raid-start': { name: 'MAP_MARKER_GYM' },
  'raid-egg': { name: 'MAP_MARKER_RAID_EGG', picture: 'eggImageUrl', size: 20 },
  'raid-boss': { name: 'MAP_MARKER_RAID_BOSS', picture: 'bossImageUrl', size: 26 },
  'raid-end': { name: 'MAP_MARKER_GYM' },
}

interface Props extends MarkerProps {
  mapObjectId: string
  mrlGym: MrlGymMarker_mrlGym$key
  me: GymChatMark_me$key & GymFlareTimer_me$key
}

/** The marker of a gym. It shows the phase of its raid, its flares and whether people chat there. */
export function MrlGymMarker({ mapObjectId, mrlGym, me, ...marker }: Props) {
  const { t } = useTranslation()
  const { isUserBlocked, hasUserBlockedMe } = useBlockedUsers()
  const rerender = useRerender()
  const gym = useFragmentData(
    graphql`
      fragment MrlGymMarker_mrlGym on MRLGym {
        location {
          latitude
          longitude
        }
        raid {
          startTime
          hatchTime
          endTime
          eggImageUrl
          bossImageUrl
        }
        beacons {
          id
          dropId
          expiresAt
          user {
            id
          }
        }
        chat {
          id
          members {
            id
          }
        }
      }
    `,
    mrlGym,
  )
  const { raid, chat } = gym
  const gyms = useMemo(() => [{ id: mapObjectId, raid }], [mapObjectId, raid])
  const phase = getGymRaidPhase(raid)
  const { name, picture, size = 26 } = PHASES[phase]
  const { flares, ...activity } = getGymActivity(gym, (id) => isUserBlocked(id) || hasUserBlockedMe(id))
  const rings = { isSelected: marker.selected, ...activity }
  const level = picture ? MapMarkerZIndex.MRL_GYM_WITH_RAID : MapMarkerZIndex.MRL_BASE_GYM
  return (
    <>
      {raid && <GymRaidTimer gyms={gyms} onPhaseEnd={rerender} />}
      {flares.length > 0 && <GymFlareTimer flares={flares} me={me} />}
      <MarkerButton
        {...marker}
        name={joinList([t(name), flares.length && t('MAP_MARKER_FLARES', { count: flares.length })])}
        location={gym.location}
        zIndex={activity.isFlaring ? MapMarkerZIndex.MRL_GYM_WITH_FLARE : level}
        dataTestListId={TestListIds.MapMrlGymMarkerTestId}
      >
        {picture ? (
          <BattlePicture
            {...rings}
            src={raid?.[picture]}
            size={size}
            look={flares.length > 0 ? 'orange' : undefined}
          />
        ) : (
          <MapMarkerIcon {...rings} variant="gym" />
        )}
        {flares.length > 0 && <MarkerCount count={flares.length} />}
        {chat && <GymChatMark chatId={chat.id} me={me} />}
      </MarkerButton>
    </>
  )
}
