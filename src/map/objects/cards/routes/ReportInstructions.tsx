import { useTranslation } from '@/core/i18n/useTranslation'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { RouteTextDialog } from './RouteTextDialog'

/** How to report a route in the game, for those who can't do it here. */
export function ReportInstructions(controls: DialogControls) {
  const { t } = useTranslation()
  return (
    <RouteTextDialog {...controls} title={t('REPORT_A_ROUTE')}>
      <UIText color="dark">{t('REPORT_ROUTE_INSTRUCTIONS_START')}</UIText>
      <UISpacer h={22} />
      <UIText color="dark">{t('REPORT_ROUTE_INSTRUCTIONS_STEP_ONE')}</UIText>
      <UISpacer h={12} />
      <UIText color="dark">{t('REPORT_ROUTE_INSTRUCTIONS_STEP_TWO')}</UIText>
      <UISpacer h={22} />
      <hr />
      <UISpacer h={22} />
      <UIText variant="subtitle2" color="dark">
        {t('REPORT_ROUTE_INSTRUCTIONS_END')}
      </UIText>
    </RouteTextDialog>
  )
}
