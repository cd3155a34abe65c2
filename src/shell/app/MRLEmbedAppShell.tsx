import type { BackgroundLocationSharingService_me$key } from '@/__generated__/BackgroundLocationSharingService_me.graphql'
import type { SharedGlobalFlows_me$key } from '@/__generated__/SharedGlobalFlows_me.graphql'
import { SharedGlobalFlows } from '@/accounts/standing/SharedGlobalFlows'
import { embeddedMrlIntent } from '@/core/host/hostBridge'
import { MRLEmbedInterstitialGate } from '@/embed/morletta/MRLEmbedInterstitialGate'
import { MRLEmbedRouter } from '@/embed/morletta/MRLEmbedRouter'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { GetQuillmarDialogProvider } from '@/ui/get-quillmar/GetQuillmarDialogProvider'
import { UserProfileDialogProvider } from '@/users/profile/UserProfileDialogProvider'
import { ViewUserActionHandler } from '@/users/profile/ViewUserActionHandler'
import { AppStartEffects } from './AppStartEffects'
import { LateServices } from './lazyServices'

interface Props {
  me: SharedGlobalFlows_me$key & BackgroundLocationSharingService_me$key
}

/** The app inside Morletta: the game's own map and list, and a greeting over them. */
export default function MRLEmbedAppShell({ me }: Props) {
  return (
    <MRLEmbedInterstitialGate initialIntent={embeddedMrlIntent}>
      <AppStartEffects />
      <SharedGlobalFlows me={me} />
      <UIErrorBoundarySilent>
        <LateServices me={me} />
      </UIErrorBoundarySilent>
      {/* Inside the gate, so that the offer of the app also waits until the greeting has closed. */}
      <GetQuillmarDialogProvider>
        <UserProfileDialogProvider disableDms disableInviteToClubs>
          <ViewUserActionHandler />
          <MRLEmbedRouter />
        </UserProfileDialogProvider>
      </GetQuillmarDialogProvider>
    </MRLEmbedInterstitialGate>
  )
}
