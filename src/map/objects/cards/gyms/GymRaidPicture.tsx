import { graphql } from 'react-relay'
import type { GymRaidPicture_raid$key } from '@/__generated__/GymRaidPicture_raid.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { GymRaidPhase } from '@/raids/rules/getGymRaidPhase'
import { UIImage } from '@/ui/images/UIImage'
import { usePictureFailure } from '@/ui/images/usePictureFailure'
import styles from './GymRaidPicture.module.css'
import { RaidMark } from './RaidMark'

interface Props {
  raid: GymRaidPicture_raid$key
  phase: GymRaidPhase
}

/** The egg or the boss of a gym, and what is special about it. Renders nothing if its picture does not load. */
export function GymRaidPicture({ phase, ...props }: Props) {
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
  // Right after the egg has hatched, the app doesn't know the boss yet.
  const boss = phase === 'raid-boss' && bossImageUrl
  const url = boss || eggImageUrl
  const [hasFailed, fail] = usePictureFailure(url)
  if (hasFailed || (phase !== 'raid-egg' && phase !== 'raid-boss')) return null
  return (
    <div className={styles.pictures}>
      <RaidMark rating={rating} />
      {url && <UIImage src={url} className={boss ? styles.boss : styles.egg} onError={fail} />}
    </div>
  )
}
