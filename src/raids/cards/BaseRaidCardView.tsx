import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { BaseRaidCardView_mrlGym$key } from '@/__generated__/BaseRaidCardView_mrlGym.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

interface Props {
  mrlGym: BaseRaidCardView_mrlGym$key
  children?: ReactNode
}

/** A raid on a small map, and what there is to say of it. */
export function BaseRaidCardView({ children, ...props }: Props) {
  useFragmentData(
    graphql`
      fragment BaseRaidCardView_mrlGym on MRLGym {
        location {
          latitude
          longitude
        }
        raid {
          bossImageUrl
        }
      }
    `,
    props.mrlGym,
  )
  return <div>{children}</div>
}
