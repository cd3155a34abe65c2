import type { PickerUser } from '@/clubs/members/PickerUser'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIPane } from '@/ui/pages/UIPane'
import { DoneButton } from '../form/people/DoneButton'
import { LazyMemberPicker } from '../form/people/LazyMemberPicker'

interface Props {
  clubId: string
  /** Always invited. */
  host: PickerUser
  allInvited: boolean
  toggleAllInvited: () => void
  onUsersUpdated: (users: PickerUser[]) => void
  onClickBack: () => void
  onDone: () => void
}

/** The step in which the host selects which members of the group to invite. */
export function InvitationStep({ clubId, host, onClickBack, onDone, ...choice }: Props) {
  const { t } = useTranslation()
  return (
    <UIPane
      title={t('SELECT_INVITES')}
      scrollable={false}
      onClickBack={onClickBack}
      renderHeaderEnd={() => <DoneButton onClick={onDone} />}
    >
      <LazyMemberPicker
        {...choice}
        clubId={clubId}
        initiallySelectedUsers={[host]}
        disabledUserIds={[host.id]}
      />
    </UIPane>
  )
}
