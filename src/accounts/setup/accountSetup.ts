import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { isEmbedded, isEmbeddedInMrl } from '@/core/host/hostBridge'

/** What a signed-in person sees. */
export type AuthenticatedViewMode = 'reset' | 'setup' | 'app'

/**
 * How much of the set-up a new person goes through; undefined means all of it. It is "fast" for people who have
 * followed a link to a page.
 */
export type OnboardingType = 'fast' | 'skip-all' | undefined

export interface SetupStepsNeeded {
  /** Choosing a player id. */
  orvendaId: boolean
  /** Choosing which games friends see. */
  gameVisibility: boolean
  friendRecommendations: boolean
  /** Permissions for location and notifications. */
  services: boolean
}

export const NO_STEPS: SetupStepsNeeded = {
  orvendaId: false,
  gameVisibility: false,
  friendRecommendations: false,
  services: false,
}

/** What the session check says about an account. */
export interface Account {
  readonly hasSetOrvendaId: boolean
  readonly shouldShowNux: boolean
  readonly featureFlags: readonly string[]
  /** Some backends leave it out for people who were never reset. */
  readonly hasAcknowledgedReset?: boolean | null
}

export function determineAccountSetupSteps(
  { hasSetOrvendaId, shouldShowNux, featureFlags }: Account,
  onboardingType: OnboardingType,
): SetupStepsNeeded {
  const orvendaId = !hasSetOrvendaId
  const isInExperiment = isEmbeddedInMrl && featureFlags.includes(FeatureFlag.MRL_EXPERIMENT_ONE)
  if (onboardingType === 'skip-all') return { ...NO_STEPS, orvendaId: orvendaId && isInExperiment }
  if (onboardingType === 'fast') return { ...NO_STEPS, orvendaId }
  return {
    orvendaId,
    gameVisibility: shouldShowNux,
    friendRecommendations: shouldShowNux,
    services: orvendaId && !isEmbedded,
  }
}

export function determineAuthenticatedViewMode(
  { hasAcknowledgedReset }: Account,
  steps: SetupStepsNeeded,
): AuthenticatedViewMode {
  if (hasAcknowledgedReset === false) return 'reset'
  return Object.values(steps).some(Boolean) ? 'setup' : 'app'
}
