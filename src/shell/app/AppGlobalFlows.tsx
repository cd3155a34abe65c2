import type { SharedGlobalFlows_me$key } from '@/__generated__/SharedGlobalFlows_me.graphql'
import { SharedGlobalFlows } from '@/accounts/standing/SharedGlobalFlows'
import { isEmbedded } from '@/core/host/hostBridge'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'

const OfficialClubWelcome = lazyPart(() => import('@/clubs/official-club/OfficialClubWelcome'))

interface Props {
  me: SharedGlobalFlows_me$key
  /** Disables the dialog that invites players to the official club of their game. */
  disableOfficialClubFTUE: boolean
}

/** Notices and dialogs that can open over any page of the signed-in app. */
export function AppGlobalFlows({ me, disableOfficialClubFTUE }: Props) {
  return (
    <>
      {isEmbedded && !disableOfficialClubFTUE && (
        <UIErrorBoundarySilent>
          <OfficialClubWelcome />
        </UIErrorBoundarySilent>
      )}
      <SharedGlobalFlows me={me} />
    </>
  )
}
