import { graphql } from 'react-relay'
import type { ClubSetup_club$key } from '@/__generated__/ClubSetup_club.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useLoadAhead } from '@/core/loading/useLoadAhead'
import { UIButton } from '@/ui/buttons/UIButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'

const ClubInvitePane = lazyPart(() => import('../invitations/ClubInvitePane'))

/** The way to invite people to a group. */
export function ClubSetup(props: { club: ClubSetup_club$key }) {
  const { t } = useTranslation()
  const club = useFragmentData(
    graphql`
      fragment ClubSetup_club on Club {
        id
      }
    `,
    props.club,
  )
  useLoadAhead(ClubInvitePane)
  const invitation = useDialog((_, controls) => (
    <UIDialogPane {...controls} disableDefaultHeader>
      <ClubInvitePane clubId={club.id} close={controls.close} />
    </UIDialogPane>
  ))
  return (
    <>
      <UIButton expand="block" fill="outline" color="dark" onClick={() => invitation.open()}>
        {t('INVITE')}
      </UIButton>
      {invitation.dialog}
    </>
  )
}
