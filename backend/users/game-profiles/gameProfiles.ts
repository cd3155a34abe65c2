import { sumBy } from 'es-toolkit'
import { ProfileVisibility } from '../../../src/users/game-profiles/ProfileVisibility'
import type { Person } from '../../accounts/people'
import { requireUser } from '../../accounts/requireUser'
import { ByPerson } from '../../ByPerson'
import { Refusal } from '../../graphql/Refusal'
import type { Subject } from '../../subject'
import { createHunters } from './createHunters'
import { createGameProfile, type GameProfile } from './GameProfile'
import { findHunter, findShownProfiles } from './hunters'

interface Change {
  gameProfileId: string
  visibility: ProfileVisibility
  game: string
}

const DAY_MS = 86_400_000

const TEAMS = [
  ['Ember', '#c2410c'],
  ['Tide', '#1d4ed8'],
  ['Moss', '#3f7d20'],
] as const

/** People without another profile play Morletta, with a level and a team that follow from their id. */
function createTrainer(id: string): GameProfile {
  const sum = sumBy([...id], (letter) => letter.codePointAt(0)!)
  const [faction, factionColor] = TEAMS[sum % TEAMS.length]!
  return createGameProfile(id, 'MRL', { faction, factionColor, level: 9 + (sum % 40) })
}

/** The games that people play, and who sees it. */
export const gameProfiles: Subject<ByPerson<{ gameProfiles: GameProfile[] }>> = {
  createData: () =>
    new ByPerson((id) => ({ gameProfiles: [createTrainer(id)] }), {
      ...createHunters(),
      cleo: {
        gameProfiles: [
          createGameProfile('cleo', 'MRL', {
            displayName: 'CleoTheCurious',
            faction: 'Ember',
            factionColor: '#c2410c',
            level: 31,
            lastPlayedTimestampMs: Date.now(),
          }),
          createGameProfile('cleo', 'GRIMH', {
            codename: 'Nightjar',
            level: 12,
            visibility: 'FRIENDS',
            lastPlayedTimestampMs: Date.now() - DAY_MS,
          }),
          createGameProfile('cleo', 'TUMBRIK', { codename: 'cleo.m', visibility: 'PRIVATE' }),
        ],
      },
    }),
  fields: {
    User: {
      gameProfiles: (person: Person, _args, { data, caller }) => findShownProfiles(data, person, caller),
      grhPlayerId: (person: Person, _args, { data, caller }) =>
        findHunter(data, person, caller) && `${person.id}@grimhollow`,
      grhPlayerDisplayInfo(person: Person, _args, { data, caller }) {
        const displayName = findHunter(data, person, caller)?.displayName
        return displayName ? { displayName } : null
      },
    },
    Mutation: {
      updateGameProfiles(_source, { input }, context) {
        const mine = context.data.gameProfiles.get(requireUser(context).id)
        const changes = (input.gameProfiles as Change[]).map(({ gameProfileId, visibility, game }) => {
          const profile = mine.gameProfiles.find(({ id }) => id === gameProfileId)
          if (profile?.game !== game) throw new Refusal('This is no profile of yours')
          if (!Object.hasOwn(ProfileVisibility, visibility)) throw new Refusal('Nobody is called that')
          return { profile, visibility }
        })
        for (const { profile, visibility } of changes) profile.visibility = visibility
        return { gameProfiles: changes.map(({ profile }) => profile) }
      },
    },
  },
}
