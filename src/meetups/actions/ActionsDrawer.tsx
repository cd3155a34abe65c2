import create from 'ionicons/svg/create-outline.svg?raw'
import flag from 'ionicons/svg/flag-outline.svg?raw'
import share from 'ionicons/svg/share-social-outline.svg?raw'
import { ClubPermission, hasClubPermission } from '@/clubs/roles/ClubPermission'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useClock } from '@/core/time/useClock'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import { useGetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialogContext'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'
import { TestIds } from '@/ui/test-ids'
import { hasMeetupStarted } from '../model/meetupTimes'
import { useReportMeetup } from '../report/useReportMeetup'
import { useEventRenderer } from './EventRendererContext'
import type { MeetupDialogProps } from './MeetupDialogProps'

interface Action {
  icon: string
  text: TextKey
  dataTestId: string
  onClick: () => void
}

/** Share, edit or report the meetup. */
export function ActionsDrawer({ isOpen, close, onDidDismiss }: MeetupDialogProps) {
  const { t } = useTranslation()
  const { event, me, open, onReportComplete } = useEventRenderer()
  const { showGetQuillmarDialog } = useGetQuillmarDialog()
  const { isEntityReported, addReportedEntity } = useReportedEntities()
  const reportMeetup = useReportMeetup({ ...event, clubId: event.club?.id ?? '' }, () => {
    // From now on, it is hidden from the person.
    addReportedEntity(ReportedEntityKind.EVENT, event.id)
    onReportComplete?.()
  })
  const hasStarted = useClock((now) => hasMeetupStarted(event, now))
  const isHost = event.creator.id === me?.id
  const canEdit = isHost || hasClubPermission(event.club?.myPermissions, ClubPermission.MANAGE_EVENTS)

  const actions: (Action | false)[] = [
    {
      icon: share,
      text: 'SHARE',
      dataTestId: TestIds.ShareMeetupDrawerItemId,
      onClick: () => (isEmbeddedInMrl ? showGetQuillmarDialog() : open('share')),
    },
    canEdit &&
      !hasStarted && {
        icon: create,
        text: 'EDIT_MEETUP',
        dataTestId: TestIds.EditMeetupDrawerItemId,
        onClick: () => open('edit'),
      },
    !isHost &&
      !isEntityReported(ReportedEntityKind.EVENT, event.id) && {
        icon: flag,
        text: 'REPORT_MEETUP',
        dataTestId: TestIds.ReportMeetupDrawerItemId,
        onClick: reportMeetup,
      },
  ]
  return (
    <ActionSheet title={event.name} isOpen={isOpen} close={close} onDidDismiss={onDidDismiss}>
      {actions
        .filter((action) => action !== false)
        .map(({ icon, text, dataTestId, onClick }) => (
          <ActionSheetItem
            key={text}
            icon={icon}
            dataTestId={dataTestId}
            onClick={() => {
              close()
              onClick()
            }}
          >
            {t(text)}
          </ActionSheetItem>
        ))}
    </ActionSheet>
  )
}
