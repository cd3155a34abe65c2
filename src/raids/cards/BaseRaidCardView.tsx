import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { BaseRaidCardView_mrlGym$key } from '@/__generated__/BaseRaidCardView_mrlGym.graphql'
import { toLatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import styles from './BaseRaidCardView.module.css'

const RaidPlace = lazyPart(() => import('@/map/raids/RaidPlace'))

interface Props {
  mrlGym: BaseRaidCardView_mrlGym$key
  children?: ReactNode
}

/** A raid on a small map, with details about it. */
export function BaseRaidCardView({ children, ...props }: Props) {
  const { location, raid } = useFragmentData(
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
  const place = toLatLng(location)
  return (
    <>
      {place && (
        <div className={styles.map}>
          <UIErrorBoundarySilent>
            <RaidPlace place={place} bossImageUrl={raid?.bossImageUrl} />
          </UIErrorBoundarySilent>
        </div>
      )}
      <div className={styles.content}>{children}</div>
    </>
  )
}
