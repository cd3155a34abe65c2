import { uniqBy, xorBy } from 'es-toolkit'
import { useTranslation } from '@/core/i18n/useTranslation'
import { RaidBossIcon } from '@/ui/icons/RaidBossIcon'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import type { NearbyBoss } from '../../MapFilterChoices'
import { FilterMenuSection } from '../FilterMenuSection'
import styles from './BossFilterGrid.module.css'
import { getBossId } from './getBossId'

interface Props {
  morlet: readonly NearbyBoss[]
  /** The bosses that match the other choices. The others are disabled. */
  possible: readonly NearbyBoss[]
  chosen: readonly NearbyBoss[]
  onChange: (chosen: readonly NearbyBoss[]) => void
  /** Shown if there are no bosses. */
  emptyText: string
  /** Bosses with the same id are shown and selected as one. */
  getId?: (boss: NearbyBoss) => string
}

/** A grid of bosses, of which any number can be selected. */
export function BossFilterGrid({ morlet, possible, chosen, onChange, emptyText, getId = getBossId }: Props) {
  const { t } = useTranslation()
  const includes = (bosses: readonly NearbyBoss[], boss: NearbyBoss) =>
    bosses.some((other) => getId(other) === getId(boss))
  return (
    <FilterMenuSection sectionTitle={t('MORLET')}>
      {morlet.length ? (
        <div className={styles.grid}>
          {uniqBy(morlet, getId).map((boss) => (
            <Tile
              key={getId(boss)}
              boss={boss}
              isToggled={includes(chosen, boss)}
              isDisabled={!includes(possible, boss)}
              toggle={() => onChange(xorBy(chosen, [boss], getId))}
            />
          ))}
        </div>
      ) : (
        <UIText variant="bodyMd" color="medium">
          {emptyText}
        </UIText>
      )}
    </FilterMenuSection>
  )
}

interface TileProps {
  boss: NearbyBoss
  isToggled: boolean
  isDisabled: boolean
  toggle: () => void
}

function Tile({ boss: { name, imageUrl }, isToggled, isDisabled, toggle }: TileProps) {
  return (
    <button
      type="button"
      aria-pressed={isToggled}
      disabled={isDisabled}
      className={styles.tile}
      onClick={toggle}
    >
      <span className={styles.picture}>
        <UIImage src={imageUrl} fallback={<RaidBossIcon width={28} height={24} />} />
      </span>
      <UIText variant="caption" weight="semiBold" className={styles.name}>
        {name}
      </UIText>
    </button>
  )
}
