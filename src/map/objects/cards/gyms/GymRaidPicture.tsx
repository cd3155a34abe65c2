import { useState } from 'react'
import { graphql } from 'react-relay'
import type { GymRaidPicture_raid$key } from '@/__generated__/GymRaidPicture_raid.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { GymRaidPhase } from '@/raids/rules/getGymRaidPhase'
import { UIImage } from '@/ui/images/UIImage'
import styles from './GymRaidPicture.module.css'
import { RaidMark } from './RaidMark'

interface Props {
  raid: GymRaidPicture_raid$key
  phase: GymRaidPhase
}

/** The egg or the boss of a gym, and what is special about it. Renders nothing if its picture does not load. */
export function GymRaidPicture({ phase, ...props }: Props) {
  const [failedUrl, setFailedUrl] = useState<string>()
  const { rating, eggImageUrl, bossImageUrl } = useFragmentData(
    graphql`
      fragment GymRaidPicture_raid on MRLRaid {
        rating
        eggImageUrl
        bossImageUrl
      }
    `,
    props.raid,
  )
  if (phase !== 'raid-egg' && phase !== 'raid-boss') return null
  // Right after the egg has hatched, the app doesn't know the boss yet.
  const boss = phase === 'raid-boss' && bossImageUrl
  const url = boss || eggImageUrl
  if (url && url === failedUrl) return null
  return (
    <div className={styles.pictures}>
      <RaidMark rating={rating} />
      {url && (
        <UIImage src={url} className={boss ? styles.boss : styles.egg} onError={() => setFailedUrl(url)} />
      )}
    </div>
  )
}
