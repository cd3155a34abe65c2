import trailSign from 'ionicons/svg/trail-sign.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './MrlRoutesLayerButton.module.css'

interface Props {
  showRoutes: boolean
  onClick: () => void
}

/** Shows the routes on the map, or hides them. */
export function MrlRoutesLayerButton({ showRoutes, onClick }: Props) {
  const { t } = useTranslation()
  return (
    <button
      type="button"
      aria-pressed={showRoutes}
      className={styles.button}
      data-test-id={showRoutes ? TestIds.MRLRoutesBtnEnabled : TestIds.MRLRoutesBtnDisabled}
      onClick={onClick}
    >
      {showRoutes && <UIIcon icon={trailSign} size={14} />}
      <UIText variant="subtitle2" weight="bold">
        {t('ROUTES')}
      </UIText>
    </button>
  )
}
