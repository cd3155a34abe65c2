import { graphql } from 'react-relay'
import type { MrlPowerspotCard_mapObject$key } from '@/__generated__/MrlPowerspotCard_mapObject.graphql'
import type { MrlPowerspotCard_me$key } from '@/__generated__/MrlPowerspotCard_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { RefreshAt } from '@/core/time/RefreshAt'
import { useRerender } from '@/core/time/useRerender'
import { getPowerspotBattle } from '@/raids/rules/getPowerspotBattle'
import { UIImage } from '@/ui/images/UIImage'
import { OpenMrlButton } from '../../open-in-game/OpenMrlButton'
import { ShareMapObjectButton } from '../../sharing/ShareMapObjectButton'
import { CardSurface } from '../parts/CardSurface'
import { DirectionsButton } from '../parts/DirectionsButton'
import { MapObjectListItem } from '../parts/MapObjectListItem'
import { BattleDetails } from './BattleDetails'
import styles from './MrlPowerspotCard.module.css'
import { PowerspotMeetups } from './PowerspotMeetups'
import { PowerspotPicture } from './PowerspotPicture'

interface Props {
  mapObject: MrlPowerspotCard_mapObject$key
  me: MrlPowerspotCard_me$key
  /** A tap on the card, if it is in a list. */
  onCardClick?: () => void
}

/** A power spot of Morletta: its battle, and the meetups that are planned for it. */
export function MrlPowerspotCard({ onCardClick, ...props }: Props) {
  const mapObject = useFragmentData(
    graphql`
      fragment MrlPowerspotCard_mapObject on MapObject {
        id
        mrlPowerspot {
          name
          ...getPowerspotBattle_powerspot @relay(mask: false)
          location {
            latitude
            longitude
          }
          ...BattleDetails_powerspot
          ...PowerspotMeetups_powerspot
        }
        ...OpenMrlButton_mapObject
        ...ShareMapObjectButton_mapObject
      }
    `,
    props.mapObject,
  )
  const me = useFragmentData(
    graphql`
      fragment MrlPowerspotCard_me on User {
        ...PowerspotMeetups_me
      }
    `,
    props.me,
  )
  const rerender = useRerender()
  const { id, mrlPowerspot: spot } = mapObject
  if (!spot) return null
  const { battle, hours, isOpen, changesAt } = getPowerspotBattle(spot)
  return (
    <CardSurface onClick={onCardClick}>
      <MapObjectListItem
        title={spot.name}
        fallback={<PowerspotPicture battle={battle} />}
        detailImage={
          battle && (
            <UIImage
              src={battle.bossImageUrl}
              width={50}
              height={50}
              fallback={null}
              className={styles.boss}
            />
          )
        }
        onTitleClick={onCardClick}
        buttons={
          <>
            <div className={styles.main}>
              <PowerspotMeetups me={me} powerspot={spot} mapObjectId={id} />
              <OpenMrlButton mapObject={mapObject} />
            </div>
            <ShareMapObjectButton mapObject={mapObject} />
            <DirectionsButton location={spot.location} mapObjectId={id} />
          </>
        }
      >
        <BattleDetails powerspot={spot} battle={battle} hours={hours} isOpen={isOpen} />
      </MapObjectListItem>
      {changesAt && <RefreshAt key={changesAt} refreshAt={changesAt} onFinished={rerender} />}
    </CardSurface>
  )
}
