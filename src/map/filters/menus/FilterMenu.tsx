import { type ComponentType, useState } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { createMapFilter } from '../createMapFilter'
import type { FilterableMapObject } from '../FilterableMapObject'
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

interface Props<Each extends Type> extends DialogControls {
  type: Each
  mapObjects: readonly FilterableMapObject[]
}

/** The choices within a filter. They change the map only once they are applied. */
export default function FilterMenu<Each extends Type>({ type, mapObjects, ...controls }: Props<Each>) {
  const { t } = useTranslation()
  const { mapFilterChoices, setMapFilterChoices } = useMapFilters()
  const applied = mapFilterChoices[type]
  const [draft, setDraft] = useState(applied)
  const { titleKey, Choices } = MENUS[type]
  const numFilters = createMapFilter(type, { ...mapFilterChoices, [type]: draft })?.getNumActiveFilters()

  const renderReset = () => (
    <UIButton fill="clear" size="small" onClick={() => setDraft(NO_MAP_FILTER_CHOICES[type])}>
      {t('RESET')}
    </UIButton>
  )
  const apply = () => {
    setMapFilterChoices(type, draft)
    controls.close()
  }
  return (
    <UIDialogPane scrollable {...controls} headerText={t(titleKey)} renderHeaderEnd={renderReset}>
      <div className={styles.choices}>
        <Choices applied={applied} draft={draft} setDraft={setDraft} mapObjects={mapObjects} />
      </div>
      <div className={styles.foot}>
        <UIButton expand="block" disabled={areChoicesEqual(draft, applied)} onClick={apply}>
          {t('APPLY_FILTERS', { numFilters })}
        </UIButton>
      </div>
    </UIDialogPane>
  )
}
