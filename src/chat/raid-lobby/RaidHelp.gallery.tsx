import { type Analytics, AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { UIButton } from '@/ui/buttons/UIButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { Samples } from '@/ui/gallery/Samples'
import HostInstructionDialog from './HostInstructionDialog'
import MatchmakingHelpDialog from './MatchmakingHelpDialog'
import { OtherMembers } from './OtherMembers.testing'

const ANALYTICS = { trackClientTeamUpAction: async () => {} } as Partial<Analytics> as Analytics

/** Sign in as somebody who is playing a raid to see the others in its lobby. */
export default function RaidHelpGallery() {
  const forHost = useDialog((_, controls) => (
    <OtherMembers>
      {(members) => (
        <HostInstructionDialog
          {...controls}
          members={members}
          deepLinkUrl="https://morletta.example/gyms/1"
          dropId="gym"
        />
      )}
    </OtherMembers>
  ))
  const forJoiners = useDialog((_, controls) => <MatchmakingHelpDialog {...controls} />)
  return (
    <GraphQLEnvironmentProvider>
      <AnalyticsContext value={ANALYTICS}>
        <Samples name="How people get into a raid">
          <UIButton onClick={() => forHost.open()}>For the host</UIButton>
          <UIButton onClick={() => forJoiners.open()}>For joiners</UIButton>
        </Samples>
        {forHost.dialog}
        {forJoiners.dialog}
      </AnalyticsContext>
    </GraphQLEnvironmentProvider>
  )
}
