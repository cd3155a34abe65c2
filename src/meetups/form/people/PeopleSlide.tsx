import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { buildClubEventDeepLink } from '@/core/navigation/deep-links/buildClubEventDeepLink'
import { CopyOrShareLinkButton } from '@/ui/actions/CopyOrShareLinkButton'
import { UINavPane } from '@/ui/slides/UINavPane'
import type { MeetupFormClub } from '../MeetupFormClub'
import type { MeetupForm } from '../useMeetupForm'
import { DoneButton } from './DoneButton'
import { LazyMemberPicker } from './LazyMemberPicker'
import type { MeetupGuests } from './MeetupGuests'

interface Props {
  form: MeetupForm
  club: MeetupFormClub
  guests: MeetupGuests
  close: () => void
}

/** Invites more people to an existing meetup. The selection only counts after a tap on "Done". */
export function PeopleSlide({ form: { state, update }, club, guests, close }: Props) {
  const { t } = useTranslation()
  const [users, setUsers] = useState(state.users)
  const finish = () => {
    update({ users })
    close()
  }
  return (
    <UINavPane
      title={t('SELECT_MEMBERS')}
      scrollable={false}
      onClickBack={close}
      renderHeaderEnd={() => <DoneButton onClick={finish} />}
    >
      <LazyMemberPicker
        clubId={club.id}
        initiallySelectedUsers={state.users}
        initialAllInvited={guests.wasAllInvited}
        allInvited={state.allInvited}
        toggleAllInvited={() => update({ allInvited: !state.allInvited })}
        onUsersUpdated={setUsers}
        disabledUserIds={guests.alreadyInvitedUserIds}
        start={
          club.isPublic && <CopyOrShareLinkButton link={buildClubEventDeepLink(club.id, guests.eventId)} />
        }
      />
    </UINavPane>
  )
}
