import { useMemo } from 'react'
import { graphql } from 'react-relay'
import type { MrlGymInfoCard_mapObject$key } from '@/__generated__/MrlGymInfoCard_mapObject.graphql'
import type { MrlGymInfoCard_me$key } from '@/__generated__/MrlGymInfoCard_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useRerender } from '@/core/time/useRerender'
import { useCanHostRaid } from '@/raids/cards/useCanHostRaid'
import { getGymRaidPhase } from '@/raids/rules/getGymRaidPhase'
import { classNames } from '@/ui/classNames'
import { UIText } from '@/ui/text/UIText'
import { setImageUrlSize } from '../../../record/setImageUrlSize'
import { GymFlareTimer } from '../../markers/gyms/GymFlareTimer'
import { GymRaidTimer } from '../../markers/gyms/GymRaidTimer'
import { GymGlyphIcon } from '../../markers/icon/GymGlyphIcon'
import { OpenMrlButton } from '../../open-in-game/OpenMrlButton'
import { ShareMapObjectButton } from '../../sharing/ShareMapObjectButton'
import { CardSurface } from '../parts/CardSurface'
import { DirectionsButton } from '../parts/DirectionsButton'
import { MapObjectListItem } from '../parts/MapObjectListItem'
import { PlaceChatButton } from '../parts/PlaceChatButton'
import { useChatMemberUpdates } from '../parts/useChatMemberUpdates'
import { GymRaidPicture } from './GymRaidPicture'
import { GymState } from './GymState'
import styles from './MrlGymInfoCard.module.css'

const HostRaidButton = lazyPart(
  () => import('@/raids/cards/HostRaidButton'),
  () => <span className={styles.hostRaidPlace} />,
)

interface Props {
  mapObject: MrlGymInfoCard_mapObject$key
  me: MrlGymInfoCard_me$key
  /** A tap on the card, if it is in a list. */
  onCardClick?: () => void
}

/** A gym of Morletta: its raid, who is there, and how to join them. */
export function MrlGymInfoCard({ onCardClick, ...props }: Props) {
  const { t } = useTranslation()
  const rerender = useRerender()
  const mapObject = useFragmentData(
    graphql`
      fragment MrlGymInfoCard_mapObject on MapObject {
        id
        mrlGym {
          name
          imageUrl
          location {
            latitude
            longitude
            nearbyUsers {
              hint
            }
          }
          raid {
            startTime
            hatchTime
            endTime
            ...GymRaidPicture_raid
          }
          beacons {
            id
            dropId
            expiresAt
          }
          chat {
            id
            topicId
          }
          ...GymState_mrlGym
          ...useCanHostRaid_mrlGym @relay(mask: false)
        }
        ...HostRaidButton_mapObject
        ...OpenMrlButton_mapObject
        ...ShareMapObjectButton_mapObject
      }
    `,
    props.mapObject,
  )
  const me = useFragmentData(
    graphql`
      fragment MrlGymInfoCard_me on User {
        currentEphemeralChat {
          id
        }
        ...GymFlareTimer_me
        ...HostRaidButton_me
        ...PlaceChatButton_me
      }
    `,
    props.me,
  )
  const { id, mrlGym } = mapObject
  // A list of gyms is one query, which would be sent again for each of them.
  useChatMemberUpdates(onCardClick ? null : mapObject.mrlGym?.chat?.topicId)
  const gyms = useMemo(() => [{ id, raid: mrlGym?.raid }], [id, mrlGym?.raid])
  const canHostRaid = useCanHostRaid(mrlGym)
  if (!mrlGym) return null
  const { name, imageUrl, location, raid, beacons, chat } = mrlGym
  const phase = getGymRaidPhase(raid)
  const isQuiet = phase === 'gym' || phase === 'raid-end'
  const isFlaring = beacons.length > 0
  const isInChat = Boolean(chat) && chat?.id === me.currentEphemeralChat?.id
  const hint = location?.nearbyUsers?.hint
  return (
    <CardSurface onClick={onCardClick}>
      {/* Markers of gyms have these timers too, but this gym may have no marker. */}
      {raid && <GymRaidTimer gyms={gyms} onPhaseEnd={rerender} />}
      <GymFlareTimer flares={beacons} me={me} />
      <MapObjectListItem
        title={name}
        imageUrl={imageUrl && setImageUrlSize(imageUrl, 124)}
        fallback={
          <span className={classNames(styles.glyph, isFlaring && styles.isFlaring)}>
            <GymGlyphIcon width={30} height={30} />
          </span>
        }
        detailImage={raid && <GymRaidPicture raid={raid} phase={phase} />}
        hasBeacon={isFlaring}
        isInChat={isInChat}
        onTitleClick={onCardClick}
        buttons={
          <>
            {canHostRaid && <HostRaidButton me={me} mapObject={mapObject} />}
            <PlaceChatButton
              mapObjectId={id}
              gameShortCode="MRL"
              me={me}
              {...(canHostRaid && { color: 'medium', fill: 'outline' })}
              objection={
                isQuiet && !isInChat && !onCardClick ? t('JOIN_ANOTHER_GYM_WITH_ACTIVITIES') : undefined
              }
            />
            {!canHostRaid && <OpenMrlButton mapObject={mapObject} disableClick={Boolean(onCardClick)} />}
            <span className={styles.roundButtons}>
              <ShareMapObjectButton mapObject={mapObject} />
              <DirectionsButton location={location} mapObjectId={id} />
            </span>
            {hint && (
              <UIText variant="h5" weight="bold" color="medium" className={styles.hint}>
                {hint}
              </UIText>
            )}
          </>
        }
      >
        <GymState mrlGym={mrlGym} phase={phase} />
      </MapObjectListItem>
    </CardSurface>
  )
}
