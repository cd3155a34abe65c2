import { graphql } from 'react-relay'
import type { AccountViolationsView_me$key } from '@/__generated__/AccountViolationsView_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { isViolationReason } from '@/core/tables/violations'
import AccountWarningDialog from '../moderation/AccountWarningDialog'
import { useStartNotice } from '../moderation/useStartNotice'

/** Warns a person at every start, for as long as the backend reports an active warning. */
export function AccountViolationsView(props: { me: AccountViolationsView_me$key }) {
  const { punishmentStatus } = useFragmentData(
    graphql`
      fragment AccountViolationsView_me on User {
        punishmentStatus {
          hasActiveWarning
          punishmentMetadata {
            punishmentReasons
          }
        }
      }
    `,
    props.me,
  )
  const [isOpen, close] = useStartNotice('warning', Boolean(punishmentStatus?.hasActiveWarning))
  const reasons = punishmentStatus?.punishmentMetadata?.punishmentReasons ?? []
  return (
    <AccountWarningDialog
      isOpen={isOpen}
      close={close}
      reasons={reasons.filter(isViolationReason)}
      allowAppeal
    />
  )
}
