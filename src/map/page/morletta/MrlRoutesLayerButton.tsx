import trailSign from 'ionicons/svg/trail-sign.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { MapPillButton } from '@/ui/actions/MapPillButton'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'

interface Props {
  showRoutes: boolean
  onClick: () => void
}

/** Shows the routes on the map, or hides them. */
export const MrlRoutesLayerButton = ({ showRoutes, onClick }: Props) => (
  <MapPillButton
    name={useTranslation().t('ROUTES')}
    icon={showRoutes && <UIIcon icon={trailSign} size={14} />}
    aria-pressed={showRoutes}
    dataTestId={showRoutes ? TestIds.MRLRoutesBtnEnabled : TestIds.MRLRoutesBtnDisabled}
    onClick={onClick}
  />
)
