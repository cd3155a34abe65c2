import { expect, it } from 'vitest'
import type { CommunityRoles } from '@/ui/badges/communityRoles'
import { getHostBadgeToggles } from './getHostBadgeToggles'

const roles = (...names: (keyof CommunityRoles)[]): CommunityRoles => ({
  isMrlCL: names.includes('isMrlCL'),
  isMrlCA: names.includes('isMrlCA'),
  isOldMrlCA: names.includes('isMrlCA'),
  isPlayMorlet: names.includes('isPlayMorlet'),
  isGrimhCA: names.includes('isGrimhCA'),
})
const club = (game: string, visibility = 'public') => ({ game, visibility })
const mrlClub = club('MRL')

it.each([
  [
    'a leader, on a meetup without a mark',
    roles(),
    roles('isMrlCL'),
    { club: mrlClub },
    'mrlCommunityLeader',
    true,
  ],
  ['anybody, on a marked one', roles('isMrlCL'), roles(), { club: mrlClub }, 'mrlCommunityLeader', false],
  ['nobody else', roles(), roles(), { club: mrlClub }, undefined, false],
  [
    'nobody in a private group',
    roles(),
    roles('isMrlCA'),
    { club: club('MRL', 'private') },
    undefined,
    false,
  ],
  [
    'an ambassador at a gym',
    roles(),
    roles('isMrlCA'),
    { isAtMapObject: true },
    'mrlCommunityAmbassador',
    true,
  ],
  ['nobody in another game', roles(), roles('isMrlCA'), { club: club('GRIMH') }, undefined, false],
  ['a hunter', roles(), roles('isGrimhCA'), { club: club('GRIMH') }, 'grimhCommunityAmbassador', true],
  [
    'members of its programme, who can’t change it once the meetup has begun',
    roles('isPlayMorlet'),
    roles('isPlayMorlet'),
    { club: mrlClub, hasStarted: true },
    'playMorlet',
    false,
  ],
])('the mark of a programme is shown to %s', (_, eventRoles, userRoles, meetup, shown, isEditable) => {
  const { entityBadgeToggleVisibility, entityBadgeToggleEditability } = getHostBadgeToggles({
    eventRoles,
    userRoles,
    isAtMapObject: false,
    hasStarted: false,
    ...meetup,
  })
  const findOn = (flags: object) => Object.entries(flags).flatMap(([name, isOn]) => (isOn ? name : []))
  expect(findOn(entityBadgeToggleVisibility)).toEqual(shown ? [shown] : [])
  expect(findOn(entityBadgeToggleEditability)).toEqual(isEditable ? [shown] : [])
})
