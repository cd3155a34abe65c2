import { InteractionHistoryKey } from '../interactions/InteractionHistoryKey'
import { buildCoachmarkFlows } from './buildCoachmarkFlows'

/** All of the app's hints, the most important first. */
export const COACHMARK_FLOWS = buildCoachmarkFlows([
  {
    name: 'ONBOARDING_ACTIVITY_CENTER_FLOW',
    steps: [InteractionHistoryKey.ONBOARDING_ACTIVITY_CENTER],
    interruptable: false,
  },
  {
    name: 'EMAIL_NOTIFICATIONS_FLOW',
    steps: [InteractionHistoryKey.EMAIL_NOTIFICATIONS],
    interruptable: true,
  },
  {
    name: 'ONBOARDING_OFFICIAL_CLUB_FLOW',
    steps: [InteractionHistoryKey.ONBOARDING_OFFICIAL_CLUB],
    interruptable: true,
  },
  {
    name: 'ONBOARDING_OFFICIAL_OBRINTH_CLUB_FLOW',
    steps: [InteractionHistoryKey.ONBOARDING_OFFICIAL_CLUB_OBRINTH],
    interruptable: true,
  },
  {
    name: 'ONBOARDING_OFFICIAL_MRL_CLUB_FLOW',
    steps: [InteractionHistoryKey.ONBOARDING_OFFICIAL_CLUB_MRL],
    interruptable: true,
  },
  {
    name: 'ONBOARDING_MRL_EXPERIMENT_ONE_FLOW',
    steps: [InteractionHistoryKey.ONBOARDING_MRL_EXPERIMENT_ONE],
    interruptable: true,
  },
])

export type CoachmarkFlowName = keyof typeof COACHMARK_FLOWS
