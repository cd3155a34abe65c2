import { useState } from 'react'
import { graphql } from 'react-relay'
import type { AccountStandingNotices_me$key } from '@/__generated__/AccountStandingNotices_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { ContentViolationsView } from '../removed-content/ContentViolationsView'
import { AccountTerminationModal } from './AccountTerminationModal'
import { AccountViolationsView } from './AccountViolationsView'

/** If the account is being deleted, only the notice about that shows. */
export default function AccountStandingNotices(props: { me: AccountStandingNotices_me$key }) {
  const me = useFragmentData(
    graphql`
      fragment AccountStandingNotices_me on User {
        underDeletion
        ...ContentViolationsView_me
        ...AccountViolationsView_me
      }
    `,
    props.me,
  )
  const [wasUnderDeletion] = useState(me.underDeletion)

  if (me.underDeletion) {
    return (
      wasUnderDeletion && (
        <UIErrorBoundarySilent>
          <AccountTerminationModal />
        </UIErrorBoundarySilent>
      )
    )
  }
  return (
    <>
      <UIErrorBoundarySilent>
        <ContentViolationsView me={me} />
      </UIErrorBoundarySilent>
      {/* Comes last, so that it lies above the other dialog. */}
      <UIErrorBoundarySilent>
        <AccountViolationsView me={me} />
      </UIErrorBoundarySilent>
    </>
  )
}
