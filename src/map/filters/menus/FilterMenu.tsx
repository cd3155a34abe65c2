import type { ComponentType } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { createMapFilter } from '../createMapFilter'
import { type MapFilterChoices, NO_MAP_FILTER_CHOICES } from '../MapFilterChoices'
import { useMapFilters } from '../MapFilterContext'
import { areChoicesEqual } from './areChoicesEqual'
import { MaxFilterMenu } from './battles/MaxFilterMenu'
import { OrmFilterMenu } from './battles/OrmFilterMenu'
import { RaidFilterMenu } from './battles/RaidFilterMenu'
import { ThvFilterMenu } from './battles/ThvFilterMenu'
import styles from './FilterMenu.module.css'
import type { FilterMenuProps } from './FilterMenuProps'
import { RouteFilterMenu } from './routes/RouteFilterMenu'

type Type = keyof MapFilterChoices

const MENUS: { [Each in Type]: { titleKey: TextKey; Choices: ComponentType<FilterMenuProps<Each>> } } = {
  RAIDS: { titleKey: 'RAIDS', Choices: RaidFilterMenu },
  MAX: { titleKey: 'MAX_BATTLES', Choices: MaxFilterMenu },
  ORM: { titleKey: 'ORM_BATTLES', Choices: OrmFilterMenu },
  THV: { titleKey: 'THV_BATTLES', Choices: ThvFilterMenu },
  ROUTES: { titleKey: 'ROUTES', Choices: RouteFilterMenu },
}

interface Props<Each extends Type> extends DialogControls, Omit<FilterMenuProps<Each>, 'applied'> {
  type: Each
}

/** The choices within a filter. They change the map only once they are applied. */
export default function FilterMenu<Each extends Type>({
  type,
  draft,
  setDraft,
  mapObjects,
  ...controls
}: Props<Each>) {
  const { t } = useTranslation()
  const { mapFilterChoices, setMapFilterChoices, webMenus } = useMapFilters()
  const applied = mapFilterChoices[type]
  const { titleKey, Choices } = MENUS[type]
  const numFilters = createMapFilter(type, { ...mapFilterChoices, [type]: draft })?.getNumActiveFilters()

  const resetButton = (
    <UIButton fill="clear" size="small" onClick={() => setDraft(NO_MAP_FILTER_CHOICES[type])}>
      {t('RESET')}
    </UIButton>
  )
  const apply = () => {
    setMapFilterChoices(type, draft)
    controls.close()
  }
  // The menu of all big battles is a pane on the web site, too.
  const webForm = type === 'MAX' ? undefined : webMenus
  const menu = (
    <>
      <div className={styles.choices}>
        <Choices applied={applied} draft={draft} setDraft={setDraft} mapObjects={mapObjects} />
      </div>
      <div className={styles.foot}>
        <UIButton
          expand="block"
          discoverySize={webForm && 'large'}
          disabled={areChoicesEqual(draft, applied)}
          onClick={apply}
        >
          {t('APPLY_FILTERS', { numFilters })}
        </UIButton>
      </div>
    </>
  )
  if (webForm) {
    const { menuVariant, FilterMenuModal } = webForm
    return (
      <FilterMenuModal {...controls} variant={menuVariant} headerText={t(titleKey)} resetButton={resetButton}>
        {menu}
      </FilterMenuModal>
    )
  }
  return (
    <UIDialogPane scrollable {...controls} headerText={t(titleKey)} renderHeaderEnd={() => resetButton}>
      {menu}
    </UIDialogPane>
  )
}
