import { ProfileVisibility } from '../../../src/users/game-profiles/ProfileVisibility'
import { signedIn } from '../../accounts/signedIn'
import { Refusal } from '../../graphql/Refusal'
import type { Subject } from '../../subject'

interface Change {
  gameProfileId: string
  visibility: ProfileVisibility
  game: string
}

/** Who sees which games a person plays. */
export const gameProfiles: Subject<null> = {
  createData: () => null,
  fields: {
    Mutation: {
      updateGameProfiles(_source, { input }, context) {
        const me = signedIn(context)
        const changes = (input.gameProfiles as Change[]).map(({ gameProfileId, visibility, game }) => {
          const profile = me.gameProfiles.find(({ id }) => id === gameProfileId)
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
