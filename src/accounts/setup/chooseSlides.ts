import { isEmbedded } from '@/core/host/hostBridge'
import { AccountSetupSlideKey } from './AccountSetupSlideKey'
import type { SetupStepsNeeded } from './accountSetup'
import type { AnsweredSteps } from './answeredSteps'

/** What the steps that need the person's data would show. */
interface Offer {
  hasGameProfiles: boolean
  hasRecommendations: boolean
}

export const getSlidesToShow = (
  wantsId: boolean,
  wantsGames: boolean,
  wantsFriends: boolean,
  wantsNotifications: boolean,
): AccountSetupSlideKey[] => [
  ...(wantsId ? [AccountSetupSlideKey.ORVENDA_ID] : []),
  ...(wantsGames ? [AccountSetupSlideKey.ORVENDA_GAMES] : []),
  ...(wantsFriends ? [AccountSetupSlideKey.ORVENDA_FRIENDS] : []),
  ...(wantsNotifications ? [AccountSetupSlideKey.ORVENDA_NOTIFICATIONS] : []),
]

/** The steps that a person goes through. Without their data, only those that can do without it. */
export function chooseSlides(
  { orvendaId, gameVisibility, friendRecommendations, services }: SetupStepsNeeded,
  offer: Offer | null,
  answered: AnsweredSteps,
): AccountSetupSlideKey[] {
  const { ORVENDA_ID, ORVENDA_GAMES, ORVENDA_FRIENDS, ORVENDA_NOTIFICATIONS, EXIT_FLOW } =
    AccountSetupSlideKey
  // The permissions go with the choice of an id, which a page that was loaded again no longer asks for.
  const isGoingOn = !orvendaId && !isEmbedded && Boolean(answered[ORVENDA_ID])
  const slides = getSlidesToShow(
    orvendaId,
    Boolean(offer?.hasGameProfiles) && gameVisibility && !answered[ORVENDA_GAMES],
    Boolean(offer?.hasRecommendations) && friendRecommendations && !answered[ORVENDA_FRIENDS],
    (services || isGoingOn) && !answered[ORVENDA_NOTIFICATIONS],
  )
  return slides.length ? slides : [EXIT_FLOW]
}
