import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import type { BadgeAlias } from '@/ui/badges/BadgeAlias'
import { HostedByToggleOption } from '@/ui/badges/HostedByToggleOption'
import type { EntityBadgeToggleFlags } from './EntityBadgeToggleFlags'
import type { MeetupForm } from './useMeetupForm'

/** In order of priority: only the first visible one shows. */
const PROGRAMMES: [keyof EntityBadgeToggleFlags, BadgeAlias, FeatureFlag?][] = [
  ['mrlCommunityLeader', 'COMMUNITY_LEADER', FeatureFlag.MRL_COMMUNITY_LEADER],
  ['mrlCommunityAmbassador', 'MRL_COMMUNITY_AMBASSADOR', FeatureFlag.MRL_COMMUNITY_AMBASSADOR],
  ['playMorlet', 'PLAY_MORLET'],
  ['grimhCommunityAmbassador', 'GRIMH_COMMUNITY_AMBASSADOR', FeatureFlag.GRH_COMMUNITY_AMBASSADOR],
]

/** Which programmes the person sees, and which of them they can change. */
export interface HostBadgeToggles {
  entityBadgeToggleVisibility: EntityBadgeToggleFlags
  entityBadgeToggleEditability: EntityBadgeToggleFlags
}

interface Props extends HostBadgeToggles {
  form: MeetupForm
}

/** A switch to hold the meetup under a community programme that the host belongs to. */
export function HostedByToggle({
  form: { state, update },
  entityBadgeToggleVisibility,
  entityBadgeToggleEditability,
}: Props) {
  const { hasFeatureFlag } = useFeatureFlags()
  const [programme, alias] =
    PROGRAMMES.find(
      ([name, , flag]) => entityBadgeToggleVisibility[name] && (!flag || hasFeatureFlag(flag)),
    ) ?? []
  return programme && alias ? (
    <HostedByToggleOption
      attachedAlias={alias}
      entityType="event"
      isEditable={entityBadgeToggleEditability[programme]}
      isChecked={state.hostedByCommunityAmbassador}
      onToggleChange={(hostedByCommunityAmbassador) => update({ hostedByCommunityAmbassador })}
    />
  ) : null
}
