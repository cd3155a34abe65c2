import warning from 'ionicons/svg/warning.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ExperimentStore } from '@/core/storage/ExperimentStore'
import { useIsExperimentEnabled } from '@/core/storage/useIsExperimentEnabled'
import { ToggleGroup } from '@/ui/inputs/ToggleGroup'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './UserExperimentsSettings.module.css'

/** Features that people can try before they are ready for everybody. */
export default function UserExperimentsSettings() {
  const { t } = useTranslation()
  return (
    <>
      <div className={styles.warning}>
        <UIIcon icon={warning} size={40} color="warning" />
        <UIText variant="subtitle2" weight="medium" color="dark">
          {t('EXPERIMENTS_WARNING')}
        </UIText>
      </div>
      <ToggleGroup
        label={t('EXPERIMENT_FAST_MAP_RENDERER_TITLE')}
        renderCustomLabel={() => (
          <div className={styles.label}>
            <UIText variant="h4" weight="bold" color="dark">
              {t('EXPERIMENT_FAST_MAP_RENDERER_TITLE')}
            </UIText>
            <UIText variant="subtitle2" weight="medium" color="medium">
              {t('EXPERIMENT_FAST_MAP_RENDERER_DESC')}
            </UIText>
          </div>
        )}
        toggleable
        value={useIsExperimentEnabled('webglMap')}
        onOptionChanged={(isOn) => ExperimentStore.setExperimentEnabled('webglMap', isOn)}
      />
    </>
  )
}
