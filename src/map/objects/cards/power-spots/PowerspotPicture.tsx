import { isThvBattle } from '@/raids/rules/maxBattles'
import { classNames } from '@/ui/classNames'
import { ThvBattleIcon } from '@/ui/icons/ThvBattleIcon'
import { PowerspotGlyphIcon } from '../../markers/icon/PowerspotGlyphIcon'
import styles from './PowerspotPicture.module.css'

/** What kind of battle a power spot has, in the colours of its marker. */
export function PowerspotPicture({ battle }: { battle: { readonly rating: string } | null }) {
  const isThv = isThvBattle(battle?.rating)
  const look = isThv ? 'thvBattle' : battle ? 'ormBattle' : 'powerspot'
  return (
    <span className={classNames(styles.disc, styles[look])}>
      {isThv ? <ThvBattleIcon /> : <PowerspotGlyphIcon width={40} height={40} />}
    </span>
  )
}
