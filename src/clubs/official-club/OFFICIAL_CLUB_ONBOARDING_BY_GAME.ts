import type { CoachmarkFlowName } from '@/accounts/hints/COACHMARK_FLOWS'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'

interface OfficialClubOnboarding {
  flowName: CoachmarkFlowName
  coachmarkName: string
}

/** The hint that introduces the official club, by the host game's code. Games without an entry have the default. */
export const OFFICIAL_CLUB_ONBOARDING_BY_GAME: {
  readonly default: OfficialClubOnboarding
  readonly [game: string]: OfficialClubOnboarding | undefined
} = {
  default: {
    flowName: 'ONBOARDING_OFFICIAL_CLUB_FLOW',
    coachmarkName: InteractionHistoryKey.ONBOARDING_OFFICIAL_CLUB,
  },
  OBRINTH: {
    flowName: 'ONBOARDING_OFFICIAL_OBRINTH_CLUB_FLOW',
    coachmarkName: InteractionHistoryKey.ONBOARDING_OFFICIAL_CLUB_OBRINTH,
  },
  MRL: {
    flowName: 'ONBOARDING_OFFICIAL_MRL_CLUB_FLOW',
    coachmarkName: InteractionHistoryKey.ONBOARDING_OFFICIAL_CLUB_MRL,
  },
}
