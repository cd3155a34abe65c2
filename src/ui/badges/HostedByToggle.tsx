import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import type { BadgeAlias } from './BadgeAlias'
import type { EntityBadgeToggleFlags } from './EntityBadgeToggleFlags'
import { HostedByToggleOption } from './HostedByToggleOption'

interface Programme {
  name: keyof EntityBadgeToggleFlags
  alias: BadgeAlias
  /** The feature flags without which nobody sees the programme. */
  flags: readonly FeatureFlag[]
  /** Further flags that it needs for groups. */
  groupFlags?: readonly FeatureFlag[]
}

/** In order of priority: only the first visible one shows. */
const PROGRAMMES: readonly Programme[] = [
  {
    name: 'mrlCommunityLeader',
    alias: 'COMMUNITY_LEADER',
    flags: [FeatureFlag.MRL_COMMUNITY_LEADER],
    groupFlags: [FeatureFlag.MRL_COMMUNITY_LEADER_CLUB],
  },
  {
    name: 'mrlCommunityAmbassador',
    alias: 'MRL_COMMUNITY_AMBASSADOR',
    flags: [FeatureFlag.MRL_COMMUNITY_AMBASSADOR],
    groupFlags: [FeatureFlag.MRL_COMMUNITY_AMBASSADOR_CLUB],
  },
  { name: 'playMorlet', alias: 'PLAY_MORLET', flags: [] },
  {
    name: 'grimhCommunityAmbassador',
    alias: 'GRIMH_COMMUNITY_AMBASSADOR',
    flags: [FeatureFlag.GRH_COMMUNITY_AMBASSADOR],
  },
]

/** Which programmes the person sees, and which of them they can change. */
export interface HostBadgeToggles {
  entityBadgeToggleVisibility: EntityBadgeToggleFlags
  entityBadgeToggleEditability: EntityBadgeToggleFlags
}

interface Props extends HostBadgeToggles {
  entityType: 'event' | 'group'
  isChecked: boolean
  onToggleChange: (isChecked: boolean) => void
  rootClassname?: string
}

/** A switch to hold a meetup or run a group under a community programme that the host belongs to. */
export function HostedByToggle({
  entityBadgeToggleVisibility,
  entityBadgeToggleEditability,
  ...optionProps
}: Props) {
  const { hasFeatureFlag } = useFeatureFlags()
  const programme = PROGRAMMES.find(
    ({ name, flags, groupFlags = [] }) =>
      entityBadgeToggleVisibility[name] &&
      flags.every(hasFeatureFlag) &&
      (optionProps.entityType === 'event' || groupFlags.every(hasFeatureFlag)),
  )
  return programme ? (
    <HostedByToggleOption
      {...optionProps}
      attachedAlias={programme.alias}
      isEditable={entityBadgeToggleEditability[programme.name]}
    />
  ) : null
}
