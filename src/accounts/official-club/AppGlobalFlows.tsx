import { graphql } from 'react-relay'
import type { AppGlobalFlows_me$key } from '@/__generated__/AppGlobalFlows_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { isEmbedded } from '@/core/host/hostBridge'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { SharedGlobalFlows } from '../standing/SharedGlobalFlows'

const OfficialClubWelcome = lazyPart(() => import('./OfficialClubWelcome'))

interface Props {
  me: AppGlobalFlows_me$key
  /** Switches off the dialog that invites players to the official club of their game. */
  disableOfficialClubFTUE: boolean
}

/** Notices and dialogs that can open over any page of the signed-in app. */
export function AppGlobalFlows({ disableOfficialClubFTUE, ...props }: Props) {
  const me = useFragmentData(
    graphql`
      fragment AppGlobalFlows_me on User {
        ...SharedGlobalFlows_me
      }
    `,
    props.me,
  )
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
