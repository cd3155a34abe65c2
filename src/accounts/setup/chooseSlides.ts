import { isEmbedded } from '@/core/host/hostBridge'
import { AccountSetupSlideKey } from './AccountSetupSlideKey'
import type { SetupStepsNeeded } from './accountSetup'
import type { AnsweredSteps } from './answeredSteps'

/** Whether there is anything to show in the steps about games and friends. */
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

/** The steps that a person goes through. Without an offer, those about games and friends are left out. */
export function chooseSlides(
  { orvendaId, gameVisibility, friendRecommendations, services }: SetupStepsNeeded,
  offer: Offer | null,
  answered: AnsweredSteps,
): AccountSetupSlideKey[] {
  const { ORVENDA_ID, ORVENDA_GAMES, ORVENDA_FRIENDS, ORVENDA_NOTIFICATIONS, EXIT_FLOW } =
    AccountSetupSlideKey
  // Permissions are asked for after the choice of an id. After a reload `services` is false, as the id is already set.
  const isGoingOn = !orvendaId && !isEmbedded && Boolean(answered[ORVENDA_ID])
  const slides = getSlidesToShow(
    orvendaId,
    Boolean(offer?.hasGameProfiles) && gameVisibility && !answered[ORVENDA_GAMES],
    Boolean(offer?.hasRecommendations) && friendRecommendations && !answered[ORVENDA_FRIENDS],
    (services || isGoingOn) && !answered[ORVENDA_NOTIFICATIONS],
  )
  return slides.length ? slides : [EXIT_FLOW]
}
