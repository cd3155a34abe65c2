import type { PropsWithChildren } from 'react'
import { graphql } from 'react-relay'
import type { DialogServiceProviders_me$key } from '@/__generated__/DialogServiceProviders_me.graphql'
import { ContentViolationInfoProvider } from '@/accounts/removed-content/ContentViolationInfoProvider'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { ReportDialogProvider } from '@/support/report/ReportDialogProvider'
import { ReportedEntityProvider } from '@/support/reported/ReportedEntityProvider'
import type { UserProfileDialogOptions } from '@/ui/people/UserProfileDialogContext'
import { BlockedUserProvider } from '@/users/blocked/BlockedUserProvider'
import { UserProfileDialogProvider } from '@/users/profile/UserProfileDialogProvider'

interface Props extends PropsWithChildren {
  me: DialogServiceProviders_me$key
  /** What people can do in the profiles of others. */
  profiles?: UserProfileDialogOptions
}

/** The dialogs that any screen can open. They are drawn here, and so they can use the services around this. */
export function DialogServiceProviders({ profiles, children, ...props }: Props) {
  const me = useFragmentData(
    graphql`
      fragment DialogServiceProviders_me on User {
        ...BlockedUserProvider_me
      }
    `,
    props.me,
  )
  return (
    <ReportedEntityProvider>
      <BlockedUserProvider me={me}>
        <ReportDialogProvider>
          <UserProfileDialogProvider {...profiles}>
            <ContentViolationInfoProvider>{children}</ContentViolationInfoProvider>
          </UserProfileDialogProvider>
        </ReportDialogProvider>
      </BlockedUserProvider>
    </ReportedEntityProvider>
  )
}
