import { sumBy } from 'es-toolkit'
import options from 'ionicons/svg/options.svg?raw'
import { useEffect, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { classNames } from '@/ui/classNames'
import { useDialog } from '@/ui/dialogs/useDialog'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import type { FilterableMapObject } from '../FilterableMapObject'
import { type MapFilterChoices, NO_MAP_FILTER_CHOICES } from '../MapFilterChoices'
import { useMapFilters } from '../MapFilterContext'
import pillStyles from '../pill.module.css'
import styles from './FilterMenuButton.module.css'

const FilterMenu = lazyPart(() => import('./FilterMenu'))

interface Props {
  /** The objects on the map. The menu offers the bosses that are among them. */
  mapObjects: readonly FilterableMapObject[]
}

/** Opens the choices within the selected filter and shows their number. Some filters have no choices. */
export function FilterMenuButton({ mapObjects }: Props) {
  const { selectedMapFilters } = useMapFilters()
  const filter = selectedMapFilters.find(({ mapFilterType }) => mapFilterType in NO_MAP_FILTER_CHOICES)
  if (!filter) return null
  const type = filter.mapFilterType as keyof MapFilterChoices
  const numFilters = sumBy(selectedMapFilters, (filter) => filter.getNumActiveFilters())
  return <MenuButton key={type} type={type} numFilters={numFilters} mapObjects={mapObjects} />
}

interface MenuButtonProps extends Props {
  type: keyof MapFilterChoices
  numFilters: number
}

function MenuButton({ type, numFilters, mapObjects }: MenuButtonProps) {
  const { t } = useTranslation()
  const { mapFilterChoices, webMenus } = useMapFilters()
  const applied = mapFilterChoices[type]
  const [draft, setDraft] = useState(applied)
  const { open, dialog } = useDialog((_, controls) => (
    <FilterMenu type={type} draft={draft} setDraft={setDraft} mapObjects={mapObjects} {...controls} />
  ))
  // On the discovery site, choices that nobody has applied stay until another filter is selected.
  const keepsDraft = webMenus && type !== 'MAX' && type !== 'ROUTES'
  const openMenu = () => {
    if (!keepsDraft) setDraft(applied)
    open()
  }
  // Preloads the menu, since people who select such a filter will probably open it.
  useEffect(() => void FilterMenu.preload().catch(() => {}), [])
  return (
    <>
      <button
        type="button"
        aria-haspopup="dialog"
        className={classNames(pillStyles.pill, styles.button)}
        data-test-id={TestIds.MRLRoutesBtnDisabled}
        onClick={openMenu}
      >
        <UIIcon icon={options} size={18} />
        <UIText variant="h5" weight="bold">
          {numFilters ? t('FILTERS_WITH_NUM', { numFilters }) : t('FILTERS')}
        </UIText>
      </button>
      {dialog}
    </>
  )
}
