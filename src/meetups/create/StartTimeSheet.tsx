import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { MEETUP_START_TIME_OPTIONS } from './MEETUP_START_TIME_OPTIONS'

interface Props {
  isOpen: boolean
  close: () => void
  /** Called with the time from now until the start, or with nothing when the person wants to set it in the form. */
  selectEventTime: (offsetMs?: number) => void
}

/** Asks for the start time before the form opens. */
export function StartTimeSheet({ isOpen, close, selectEventTime }: Props) {
  const { t } = useTranslation()
  const select = (offsetMs?: number) => {
    close()
    selectEventTime(offsetMs)
  }
  return (
    <ActionSheet title={t('WHEN_ARE_YOU_MEETING')} isOpen={isOpen} close={close}>
      {MEETUP_START_TIME_OPTIONS.map(({ label, offsetMs }) => (
        <UIMenuItem
          key={label}
          hideEndAdornment
          variant="disconnected"
          name={t(label)}
          onClick={() => select(offsetMs)}
        />
      ))}
      <UIButton fill="clear" color="medium" expand="block" onClick={close}>
        {t('CANCEL')}
      </UIButton>
    </ActionSheet>
  )
}
