import { graphql } from 'react-relay'
import type { RaidOption_mapObject$key } from '@/__generated__/RaidOption_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

interface Props {
  mapObj: RaidOption_mapObject$key
  isSelected: boolean
  handleMorletClick: (mapObjectId: string) => void
}

/** One of several raids to choose from, and which pass it takes. */
export function RaidOption({ isSelected, handleMorletClick, ...props }: Props) {
  const { id, mrlGym } = useFragmentData(
    graphql`
      fragment RaidOption_mapObject on MapObject {
        id
        mrlGym {
          name
          location {
            latitude
            longitude
          }
          raid {
            bossName
            rating
          }
        }
      }
    `,
    props.mapObj,
  )
  return (
    <button type="button" aria-pressed={isSelected} onClick={() => handleMorletClick(id)}>
      {mrlGym?.raid?.bossName}
    </button>
  )
}
