import { graphql } from 'react-relay'
import type { HostRaidButton_mapObject$key } from '@/__generated__/HostRaidButton_mapObject.graphql'
import type { HostRaidButton_me$key } from '@/__generated__/HostRaidButton_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { UIButtonProps } from '@/ui/buttons/UIButton'

interface Props extends Pick<UIButtonProps, 'fill'> {
  me: HostRaidButton_me$key
  /** The gym. */
  mapObject: HostRaidButton_mapObject$key
  /** The person goes on to team-up. */
  onHost?: () => void
}

/** Lets somebody at a gym invite others to its raid. Nothing where that is not possible. */
export default function HostRaidButton(props: Props) {
  useFragmentData(
    graphql`
      fragment HostRaidButton_me on User {
        mrlRaidLobbyStatus {
          queueing
          lobby {
            id
          }
        }
      }
    `,
    props.me,
  )
  useFragmentData(
    graphql`
      fragment HostRaidButton_mapObject on MapObject {
        id
        mrlGym {
          isEventGym
          location {
            latitude
            longitude
          }
          raid {
            bossName
            endTime
            rating
          }
        }
      }
    `,
    props.mapObject,
  )
  return null
}
