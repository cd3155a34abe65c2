import { useTranslation } from '@/core/i18n/useTranslation'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIText } from '@/ui/text/UIText'
import { RouteTextDialog } from './RouteTextDialog'

/** How to report a route in the game, for those who can't do it here. */
export function ReportInstructions(controls: DialogControls) {
  const { t } = useTranslation()
  return (
    <RouteTextDialog {...controls} title={t('REPORT_A_ROUTE')}>
      <UIText color="dark">{t('REPORT_ROUTE_INSTRUCTIONS_START')}</UIText>
      <UIText color="dark">{t('REPORT_ROUTE_INSTRUCTIONS_STEP_ONE')}</UIText>
      <UIText color="dark">{t('REPORT_ROUTE_INSTRUCTIONS_STEP_TWO')}</UIText>
      <hr />
      <UIText variant="subtitle2" color="dark">
        {t('REPORT_ROUTE_INSTRUCTIONS_END')}
      </UIText>
    </RouteTextDialog>
  )
}
