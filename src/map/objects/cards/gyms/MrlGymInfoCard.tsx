import { graphql } from 'react-relay'
import type { MrlGymInfoCard_mapObject$key } from '@/__generated__/MrlGymInfoCard_mapObject.graphql'
import type { MrlGymInfoCard_me$key } from '@/__generated__/MrlGymInfoCard_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { CardSurface } from '../parts/CardSurface'
import { MapObjectListItem } from '../parts/MapObjectListItem'

interface Props {
  mapObject: MrlGymInfoCard_mapObject$key
  me: MrlGymInfoCard_me$key
  /** A tap on the card, where the card stands in a list. */
  onCardClick?: () => void
}

/** A gym of the creature game: its raid, who is there, and how to join them. */
export function MrlGymInfoCard(props: Props) {
  const { mrlGym } = useFragmentData(
    graphql`
      fragment MrlGymInfoCard_mapObject on MapObject {
        mrlGym {
          name
        }
      }
    `,
    props.mapObject,
  )
  useFragmentData(
    graphql`
      fragment MrlGymInfoCard_me on User {
        id
      }
    `,
    props.me,
  )
  if (!mrlGym) return null
  return (
    <CardSurface>
      <MapObjectListItem title={mrlGym.name} />
    </CardSurface>
  )
}
