import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { Trans } from '@/core/i18n/Trans'
import { lazyPart } from '@/core/loading/lazyPart'
import { optional, text } from '@/core/realtime/jsonReaders'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import type { MessageItemProps } from '../../core/row/MessageListItemFrame'
import { ButtonRow } from '../ButtonRow'
import { TeamUpMessage } from './TeamUpMessage'

const RaidInvitationLink = lazyPart(() => import('./RaidInvitationLink'), ButtonRow)

/** The raid's host has invited the person in the game. */
export function MessageListItemTeamUpRaidInvited({ message }: MessageItemProps) {
  const { hasFeatureFlag } = useFeatureFlags()
  const { mrlRaidLobbyChatHostTrainerName, mrlRaidLobbyChatHostDisplayName } = message.metadata
  return (
    <TeamUpMessage message={message}>
      <p>
        <Trans
          i18nKey="TEAM_UP_RAID_INVITE_RECEIVED"
          values={{
            hostTrainerName: optional(text)(mrlRaidLobbyChatHostTrainerName) ?? '',
            hostDisplayName: optional(text)(mrlRaidLobbyChatHostDisplayName) ?? '',
          }}
          components={{ TRAINER: <b /> }}
        />
      </p>
      {hasFeatureFlag(FeatureFlag.DEEP_LINK_MRL_GYM) && (
        <UIErrorBoundarySilent>
          <RaidInvitationLink />
        </UIErrorBoundarySilent>
      )}
    </TeamUpMessage>
  )
}
