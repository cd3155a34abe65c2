import { expect, it } from 'vitest'
import type { CommunityRoles } from '@/ui/badges/communityRoles'
import { getEntityBadgeToggleEditablility, getEntityBadgeToggleVisibility } from './entityBadgeToggles'

type Role = keyof CommunityRoles

const roles = (...names: Role[]): CommunityRoles => ({
  isMrlCL: names.includes('isMrlCL'),
  isMrlCA: names.includes('isMrlCA'),
  isOldMrlCA: names.includes('isMrlCA'),
  isPlayMorlet: names.includes('isPlayMorlet'),
  isGrimhCA: names.includes('isGrimhCA'),
})

it.each<[string, Role[], Role[], object, shown: string[], editable: string[]]>([
  [
    'an ambassador, who can mark it',
    [],
    ['isMrlCA'],
    {},
    ['mrlCommunityAmbassador'],
    ['mrlCommunityAmbassador'],
  ],
  ['nobody without a role', [], [], {}, [], []],
  ['anybody, who can’t take the mark away', ['isMrlCA'], [], {}, ['mrlCommunityAmbassador'], []],
  ['anybody, who can end organised play', ['isPlayMorlet'], [], {}, ['playMorlet'], ['playMorlet']],
  [
    'a leader, who can’t change the mark of another programme',
    ['isMrlCA'],
    ['isMrlCL'],
    {},
    ['mrlCommunityAmbassador'],
    [],
  ],
  [
    'a hunter',
    [],
    ['isMrlCA', 'isGrimhCA'],
    { game: 'GRIMH' },
    ['grimhCommunityAmbassador'],
    ['grimhCommunityAmbassador'],
  ],
  [
    'an ambassador, who can’t change it while the group is private',
    [],
    ['isMrlCA'],
    { isPrivate: true },
    ['mrlCommunityAmbassador'],
    [],
  ],
  ['nobody in a game without programmes', [], ['isMrlCA', 'isGrimhCA'], { game: 'TUMBRIK' }, [], []],
])('the mark of a group is shown to %s', (_, clubRoles, userRoles, changes, shown, editable) => {
  const club = {
    clubRoles: roles(...clubRoles),
    userRoles: roles(...userRoles),
    game: 'MRL',
    isPrivate: false,
    ...changes,
  }
  const findOn = (flags: object) => Object.entries(flags).flatMap(([name, isOn]) => (isOn ? name : []))
  expect(findOn(getEntityBadgeToggleVisibility(club))).toEqual(shown)
  expect(findOn(getEntityBadgeToggleEditablility(club))).toEqual(editable)
})
