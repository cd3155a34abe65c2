import { useState } from 'react'
import { graphql } from 'react-relay'
import type { SharedGlobalFlows_me$key } from '@/__generated__/SharedGlobalFlows_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'

const AccountStandingNotices = lazyPart(() => import('./AccountStandingNotices'))

/** Tells a person at the start about the standing of their account, if there is anything to tell. */
export function SharedGlobalFlows(props: { me: SharedGlobalFlows_me$key }) {
  const me = useFragmentData(
    graphql`
      fragment SharedGlobalFlows_me on User {
        underDeletion
        punishmentStatus {
          hasActiveWarning
        }
        unseenContentViolations {
          id
        }
        ...AccountStandingNotices_me
      }
    `,
    props.me,
  )
  const [hasNotice] = useState(
    me.underDeletion || me.punishmentStatus?.hasActiveWarning || me.unseenContentViolations.length > 0,
  )
  return (
    hasNotice && (
      <UIErrorBoundarySilent>
        <AccountStandingNotices me={me} />
      </UIErrorBoundarySilent>
    )
  )
}
