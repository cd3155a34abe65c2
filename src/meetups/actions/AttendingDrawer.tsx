import { useTranslation } from '@/core/i18n/useTranslation'
import { toTitleCase } from '@/core/text/toTitleCase'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { DrawerRow } from '@/ui/pickers/DrawerRow'
import { TestIds } from '@/ui/test-ids'
import { RsvpStatus } from '../model/RsvpStatus'
import { useEventRenderer } from './EventRendererContext'
import type { MeetupDialogProps } from './MeetupDialogProps'

/** Lets people change their answer to the meetup. */
export function AttendingDrawer({ isOpen, close, onDidDismiss }: MeetupDialogProps) {
  const { t } = useTranslation()
  const { event, joinEvent, leaveEvent } = useEventRenderer()
  const choose = (answer: () => Promise<void>) => () => {
    close()
    void answer()
  }
  return (
    <ActionSheet title={event.name} isOpen={isOpen} close={close} onDidDismiss={onDidDismiss}>
      <DrawerRow
        title={toTitleCase(t('IM_GOING'))}
        isSelected={event.rsvpStatus === RsvpStatus.ACCEPTED}
        dataTestId={TestIds.ActionDrawerImGoingBtnId}
        onClick={choose(joinEvent)}
      />
      <DrawerRow
        title={toTitleCase(t('IM_NOT_GOING'))}
        isSelected={event.rsvpStatus === RsvpStatus.DECLINED}
        dataTestId={TestIds.ActionDrawerImNotGoingBtnId}
        onClick={choose(leaveEvent)}
      />
    </ActionSheet>
  )
}
