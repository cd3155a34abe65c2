import { debounce, difference, sortBy } from 'es-toolkit'
import checkmark from 'ionicons/svg/checkmark.svg?raw'
import chevronDown from 'ionicons/svg/chevron-down.svg?raw'
import cross from 'ionicons/svg/close.svg?raw'
import egg from 'ionicons/svg/egg.svg?raw'
import { type ReactNode, useState } from 'react'
import { joinList } from '@/core/i18n/joinTexts'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { RaidBossIcon } from '@/ui/icons/RaidBossIcon'
import { DrawerRow } from '@/ui/pickers/DrawerRow'
import { UIIcon } from '@/ui/text/UIIcon'
import type { FilterableMapObject } from '../../filters/FilterableMapObject'
import type { RaidFilterType } from '../../filters/MapFilterChoices'
import { BossFilterGrid } from '../../filters/menus/battles/BossFilterGrid'
import { getNearbyRaidBosses } from '../../filters/menus/battles/getNearbyRaidBosses'
import { RAID_FILTER_TIERS } from '../../filters/menus/battles/RAID_FILTER_TIERS'
import { TierChips } from '../../filters/menus/battles/TierChips'
import { isChosen } from '../../filters/rules/isChosen'
import { ApplyDrawer } from './ApplyDrawer'
import { NO_RAID_FILTERS, useMapObjectFiltering } from './MapObjectFilteringContext'
import styles from './RaidFilterBar.module.css'

/** Closes the drawer after this delay, so that people see their new selection for a moment. */
const CLOSE_DELAY_MS = 200

const TYPES: readonly [type: RaidFilterType, textKey: TextKey, icon: ReactNode][] = [
  ['ACTIVE_RAID', 'ACTIVE_RAIDS', <RaidBossIcon key="boss" width={20} height={20} />],
  ['EGG', 'EGGS', <UIIcon key="egg" icon={egg} size={20} />],
]

type Dimension = 'type' | 'tiers' | 'bosses'

/** Filters the gyms in the list and on the map by their raids. */
export function RaidFilterBar({ gyms }: { gyms: readonly FilterableMapObject[] }) {
  const { t } = useTranslation()
  const { raidFilters, setRaidFilters, hasFiltersSet } = useMapObjectFiltering()
  const { type, tiers, bosses } = raidFilters
  const [open, setOpen] = useState<Dimension | null>(null)
  const close = () => setOpen(null)
  const [closeTypesSoon] = useState(() =>
    debounce(() => setOpen((dimension) => (dimension === 'type' ? null : dimension)), CLOSE_DELAY_MS),
  )
  const offered = sortBy(
    getNearbyRaidBosses(gyms).filter(({ imageUrl }) => imageUrl),
    ['name'],
  )
  const offeredUrls = offered.map(({ imageUrl }) => imageUrl)

  const renderButton = (dimension: Dimension, label: string, isSet: boolean, isDisabled = false) => (
    <UIButton
      size="small"
      aria-haspopup="dialog"
      fill={isSet ? 'solid' : 'outline'}
      color={isSet ? 'primary' : 'medium'}
      disabled={isDisabled}
      className={styles.button}
      onClick={() => setOpen(dimension)}
    >
      {isSet && <UIIcon icon={checkmark} size={16} />}
      {label}
      <UIIcon icon={chevronDown} size={12} slot="end" />
    </UIButton>
  )
  const chooseType = (type: RaidFilterType) => {
    setRaidFilters({ ...raidFilters, type })
    closeTypesSoon()
  }
  const typeName = TYPES.find(([each]) => each === type)?.[1] ?? 'RAID_TYPE'
  const tierNames = joinList([...tiers].sort((a, b) => a - b).map(String))

  return (
    <fieldset className={styles.bar} aria-label={t('FILTERS')}>
      {hasFiltersSet && (
        <UIButton
          size="small"
          fill="outline"
          className={styles.button}
          onClick={() => setRaidFilters(NO_RAID_FILTERS)}
        >
          <UIIcon icon={cross} size={12} slot="start" />
          {t('CLEAR')}
        </UIButton>
      )}
      {renderButton('type', t(typeName), type !== null)}
      {renderButton('tiers', `${t('TIER')} ${tierNames}`.trim(), tiers.length > 0)}
      {renderButton('bosses', t('MORLET'), bosses.length > 0, type === 'EGG' || !offered.length)}

      <UIDialog type="drawer" isOpen={open === 'type'} close={close}>
        <div className={styles.types}>
          <DialogTitle weight="extraBold">{t('RAID_TYPE')}</DialogTitle>
          {TYPES.map(([each, textKey, icon]) => (
            <DrawerRow
              key={each}
              title={t(textKey)}
              renderIcon={() => icon}
              isSelected={each === type}
              onClick={() => chooseType(each)}
            />
          ))}
        </div>
      </UIDialog>
      <ApplyDrawer
        title={t('TIER')}
        isOpen={open === 'tiers'}
        close={close}
        chosen={tiers}
        onApply={(tiers) => setRaidFilters({ ...raidFilters, tiers })}
      >
        {(draft, setDraft) => <TierChips tiers={RAID_FILTER_TIERS} chosen={draft} onChange={setDraft} />}
      </ApplyDrawer>
      <ApplyDrawer
        title={t('MORLET')}
        isOpen={open === 'bosses'}
        close={close}
        chosen={bosses}
        onApply={(bosses) => setRaidFilters({ ...raidFilters, bosses })}
      >
        {(draft, setDraft) => (
          <BossFilterGrid
            morlet={offered}
            possible={offered.filter(({ tier }) => isChosen(tier, tiers))}
            chosen={offered.filter(({ imageUrl }) => draft.includes(imageUrl))}
            // Selected bosses that are no longer on the map stay selected.
            onChange={(chosen) =>
              setDraft([...difference(draft, offeredUrls), ...chosen.map(({ imageUrl }) => imageUrl)])
            }
            emptyText=""
            getId={({ imageUrl }) => imageUrl}
          />
        )}
      </ApplyDrawer>
    </fieldset>
  )
}
