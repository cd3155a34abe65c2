import { expect, it } from 'vitest'
import { NO_STEPS, type SetupStepsNeeded } from './accountSetup'
import type { AnsweredSteps } from './answeredSteps'
import { chooseSlides } from './chooseSlides'

const ALL = { orvendaId: true, gameVisibility: true, friendRecommendations: true, services: true }
/** What is still needed once the id is set. */
const WITH_ID = { ...ALL, orvendaId: false, services: false }
const OFFER = { hasGameProfiles: true, hasRecommendations: true }

it.each<[string, SetupStepsNeeded, typeof OFFER | null, AnsweredSteps, string]>([
  ['everything', ALL, OFFER, {}, 'orvenda-id orvenda-games orvenda-friends orvenda-notifications'],
  ['only what needs no data if that could not be loaded', ALL, null, {}, 'orvenda-id orvenda-notifications'],
  ['the welcome', WITH_ID, { hasGameProfiles: false, hasRecommendations: false }, {}, 'exit-flow'],
  ['the welcome without data', NO_STEPS, null, {}, 'exit-flow'],
  ['games and friends to a player who has an id', WITH_ID, OFFER, {}, 'orvenda-games orvenda-friends'],
  [
    'the rest to somebody who comes back halfway through',
    WITH_ID,
    OFFER,
    { 'orvenda-id': true, 'orvenda-games': true },
    'orvenda-friends orvenda-notifications',
  ],
  [
    'the welcome to somebody who is through with everything',
    WITH_ID,
    OFFER,
    { 'orvenda-id': true, 'orvenda-games': true, 'orvenda-friends': true, 'orvenda-notifications': true },
    'exit-flow',
  ],
])('shows %s', (_, needed, offer, answered, slides) => {
  expect(chooseSlides(needed, offer, answered).join(' ')).toBe(slides)
})
