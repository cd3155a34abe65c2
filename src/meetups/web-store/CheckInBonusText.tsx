import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { Trans } from '@/core/i18n/Trans'
import { UIText } from '@/ui/text/UIText'

/** Tells people who have checked in about their bonus in the web store. */
export function CheckInBonusText() {
  const amount = useClientSettings().getSetting('checkInBonusSettings')?.amount
  return (
    <UIText variant="bodyMd" weight="medium" color="dark">
      <Trans i18nKey="CHECK_IN_BONUS_REWARD_POINTS" values={{ amount }} components={{ BOLD: <b /> }} />
    </UIText>
  )
}
