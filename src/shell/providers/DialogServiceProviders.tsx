import type { PropsWithChildren } from 'react'
import type { BlockedUserProvider_me$key } from '@/__generated__/BlockedUserProvider_me.graphql'
import { ContentViolationInfoProvider } from '@/accounts/removed-content/ContentViolationInfoProvider'
import { ReportDialogProvider } from '@/support/report/ReportDialogProvider'
import { ReportedEntityProvider } from '@/support/reported/ReportedEntityProvider'
import type { UserProfileDialogOptions } from '@/ui/people/UserProfileDialogContext'
import { BlockedUserProvider } from '@/users/blocked/BlockedUserProvider'
import { UserProfileDialogProvider } from '@/users/profile/UserProfileDialogProvider'

interface Props extends PropsWithChildren {
  me: BlockedUserProvider_me$key
  /** What people can do on other people's profiles. */
  profiles?: UserProfileDialogOptions
}

/** The dialogs that any screen can open. They are drawn here, and so they can use the services around this. */
export const DialogServiceProviders = ({ me, profiles, children }: Props) => (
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
