import { type ReactNode, useState } from 'react'
import { graphql } from 'react-relay'
import type { ClubAccessControl_club$key } from '@/__generated__/ClubAccessControl_club.graphql'
import type { ClubAccessControl_me$key } from '@/__generated__/ClubAccessControl_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { UIButton } from '@/ui/buttons/UIButton'
import { UISpacer } from '@/ui/text/UISpacer'
import { ClubGuidelines } from './ClubGuidelines'
import { JoinClubDialog } from './JoinClubDialog'

interface Props {
  me: ClubAccessControl_me$key
  club: ClubAccessControl_club$key
  /** Shown in place of the group to people whom it has banned. */
  renderBannedState: () => ReactNode
  /** Called when the person doesn't join, or doesn't agree to the guidelines. */
  exitClubView: () => void
  children: ReactNode
}

/** What people see before they get into a group: a ban, the question whether to join, and the guidelines. */
export function ClubAccessControl({ renderBannedState, exitClubView, children, ...refs }: Props) {
  const me = useFragmentData(
    graphql`
      fragment ClubAccessControl_me on User {
        isSuperAdmin
      }
    `,
    refs.me,
  )
  const club = useFragmentData(
    graphql`
      fragment ClubAccessControl_club on Club {
        id
        name
        avatarUrl
        amIBanned
        amIMember
      }
    `,
    refs.club,
  )
  const { isActivePage } = useQuillmarPage()
  // People who leave the group while it is open are not asked to come back.
  const [step, setStep] = useState<'ask' | 'enter' | 'leave'>(club.amIMember ? 'enter' : 'ask')
  const isJoinOpen = step === 'ask' && !club.amIMember
  if (club.amIBanned) return renderBannedState()
  return (
    <>
      <JoinClubDialog
        club={club}
        isOpen={isJoinOpen && isActivePage}
        onClose={(hasJoined) => {
          setStep(hasJoined ? 'enter' : 'leave')
          if (!hasJoined) exitClubView()
        }}
        renderSuperAdminBypass={
          me.isSuperAdmin
            ? () => (
                <>
                  <UISpacer h={12} />
                  <UIButton expand="block" color="secondary" onClick={() => setStep('enter')}>
                    View Group (Super Admin)
                  </UIButton>
                </>
              )
            : undefined
        }
      />
      <ClubGuidelines
        club={club}
        isWaiting={isJoinOpen || step === 'leave' || !isActivePage}
        handleDismiss={exitClubView}
      />
      {children}
    </>
  )
}
