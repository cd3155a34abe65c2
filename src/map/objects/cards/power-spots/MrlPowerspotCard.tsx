import { graphql } from 'react-relay'
import type { MrlPowerspotCard_mapObject$key } from '@/__generated__/MrlPowerspotCard_mapObject.graphql'
import type { MrlPowerspotCard_me$key } from '@/__generated__/MrlPowerspotCard_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { CardSurface } from '../parts/CardSurface'
import { MapObjectListItem } from '../parts/MapObjectListItem'

interface Props {
  mapObject: MrlPowerspotCard_mapObject$key
  me: MrlPowerspotCard_me$key
  /** A tap on the card, where the card stands in a list. */
  onCardClick?: () => void
}

/** A power spot of the creature game: its battle, and the meetups that are planned for it. */
export function MrlPowerspotCard(props: Props) {
  const { mrlPowerspot } = useFragmentData(
    graphql`
      fragment MrlPowerspotCard_mapObject on MapObject {
        mrlPowerspot {
          name
        }
      }
    `,
    props.mapObject,
  )
  useFragmentData(
    graphql`
      fragment MrlPowerspotCard_me on User {
        id
      }
    `,
    props.me,
  )
  if (!mrlPowerspot) return null
  return (
    <CardSurface>
      <MapObjectListItem title={mrlPowerspot.name} />
    </CardSurface>
  )
}
