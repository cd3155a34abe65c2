import { useTranslation } from '@/core/i18n/useTranslation'
import { TicketIcon } from '@/ui/icons/TicketIcon'
import { UIText } from '@/ui/text/UIText'
import { MeetupFact } from './MeetupFact'

/** The game's live event that the meetup belongs to. */
export function LiveEventRow({ name }: { name: string }) {
  const { t } = useTranslation()
  return (
    <MeetupFact icon={<TicketIcon />}>
      <UIText variant="subtitle" weight="bold" color="dark">
        {name}
      </UIText>
      <UIText variant="bodyMd" weight="medium" color="medium">
        {t('LIVE_EVENT')}
      </UIText>
    </MeetupFact>
  )
}
