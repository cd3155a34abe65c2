import flag from 'ionicons/svg/flag-outline.svg?raw'
import { useEffect, useState } from 'react'
import { GraphQLEnvironmentProvider, useRenewEnvironment } from '@/core/graphql/GraphQLEnvironmentProvider'
import { useTranslation } from '@/core/i18n/useTranslation'
import { storedSession } from '@/core/session/storedSession'
import { type ReportableMeetup, useReportMeetup } from '@/meetups/report/useReportMeetup'
import { ReportDialogProvider } from '@/support/report/ReportDialogProvider'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'
import { PublicLoginDialog } from '../sign-in/PublicLoginDialog'

interface Props extends DialogControls {
  meetup: ReportableMeetup
}

function Steps({ meetup, isOpen, close, onDidDismiss }: Props) {
  const { t } = useTranslation()
  const reportMeetup = useReportMeetup(meetup)
  const [hasChosen, setHasChosen] = useState(false)
  const [isSigningIn, setIsSigningIn] = useState(false)
  // If somebody else signs in in another tab, a report must not be sent in their name. It fails instead.
  const renewEnvironment = useRenewEnvironment()
  useEffect(() => storedSession.listenToOtherTabs(renewEnvironment), [renewEnvironment])
  return (
    <>
      {/* What follows the drawer needs this component, even a sign-in that ends after its dialog was closed. */}
      <ActionSheet
        title={meetup.name}
        isOpen={isOpen}
        close={close}
        onDidDismiss={hasChosen ? undefined : onDidDismiss}
      >
        <ActionSheetItem
          icon={flag}
          onClick={() => {
            close()
            setHasChosen(true)
            setIsSigningIn(true)
            // Loads the dialog's code during the sign-in, so that the report opens straight afterwards.
            import('@/support/report/ReportDialogPane').catch(() => {})
          }}
        >
          {t('REPORT_MEETUP')}
        </ActionSheetItem>
      </ActionSheet>
      <PublicLoginDialog
        isOpen={isSigningIn}
        close={() => setIsSigningIn(false)}
        onAuthenticate={() => {
          reportMeetup()
          setIsSigningIn(false)
        }}
      />
    </>
  )
}

/** Reports a meetup from its public page: a menu, the sign-in, then the report, which is sent with the new session. */
const ReportMeetupFlow = (props: Props) => (
  <GraphQLEnvironmentProvider>
    <ReportDialogProvider>
      <Steps {...props} />
    </ReportDialogProvider>
  </GraphQLEnvironmentProvider>
)

export default ReportMeetupFlow
