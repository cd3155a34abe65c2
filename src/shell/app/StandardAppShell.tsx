import type { AppIconBadge_query$key } from '@/__generated__/AppIconBadge_query.graphql'
import type { AppRouterV2_me$key } from '@/__generated__/AppRouterV2_me.graphql'
import type { AppRouterV2_query$key } from '@/__generated__/AppRouterV2_query.graphql'
import type { BackgroundLocationSharingService_me$key } from '@/__generated__/BackgroundLocationSharingService_me.graphql'
import type { SharedGlobalFlows_me$key } from '@/__generated__/SharedGlobalFlows_me.graphql'
import { ConversationListener } from '@/chat/list/ConversationListener'
import { MentionCountListener } from '@/clubs/channels/unseen/MentionCountListener'
import { lazyPart } from '@/core/loading/lazyPart'
import { isStandalone } from '@/core/platform/platform'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { ViewUserActionHandler } from '@/users/profile/ViewUserActionHandler'
import { AppRouterV2 } from '../pages/AppRouterV2'
import { AppIconBadge } from '../tab-bar/AppIconBadge'
import { AppGlobalFlows } from './AppGlobalFlows'
import { AppHydrationRefresher } from './AppHydrationRefresher'
import { AppStartEffects } from './AppStartEffects'
import { LateServices } from './lazyServices'
import { StartupTelemetryReporter } from './StartupTelemetryReporter'

const AutoUpdater = lazyPart(() => import('../updates/AutoUpdater'))

interface Props {
  me: AppRouterV2_me$key & SharedGlobalFlows_me$key & BackgroundLocationSharingService_me$key
  query: AppRouterV2_query$key & AppIconBadge_query$key
}

/** The pages under the tab bar, and the services that run beside them. */
export const StandardAppShell = (props: Props) => (
  <>
    <AppStartEffects />
    <AppHydrationRefresher />
    <MentionCountListener />
    <ConversationListener />
    <AppIconBadge query={props.query} />
    <AppGlobalFlows me={props.me} disableOfficialClubFTUE />
    <ViewUserActionHandler />
    <StartupTelemetryReporter />
    <UIErrorBoundarySilent>{isStandalone && <AutoUpdater />}</UIErrorBoundarySilent>
    <UIErrorBoundarySilent>
      <LateServices me={props.me} />
    </UIErrorBoundarySilent>
    <AppRouterV2 {...props} />
  </>
)
