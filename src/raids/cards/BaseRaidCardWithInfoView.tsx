import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { BaseRaidCardWithInfoView_mrlGym$key } from '@/__generated__/BaseRaidCardWithInfoView_mrlGym.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIText } from '@/ui/text/UIText'
import { BaseRaidCardView } from './BaseRaidCardView'

interface Props {
  mrlGym: BaseRaidCardWithInfoView_mrlGym$key
  /** Says so where the person is so far away that they need a remote pass. */
  showRemoteRequirement?: boolean
  children?: ReactNode
}

/** A raid with its boss, its gym, how far it is and until when. */
export function BaseRaidCardWithInfoView({ children, ...props }: Props) {
  const gym = useFragmentData(
    graphql`
      fragment BaseRaidCardWithInfoView_mrlGym on MRLGym {
        name
        location {
          latitude
          longitude
        }
        raid {
          bossName
          rating
          endTime
        }
        ...BaseRaidCardView_mrlGym
      }
    `,
    props.mrlGym,
  )
  return (
    <BaseRaidCardView mrlGym={gym}>
      <UIText>{gym.raid?.bossName}</UIText>
      {children}
    </BaseRaidCardView>
  )
}
