import type { Person } from '../../accounts/people'
import { ByPerson } from '../../ByPerson'
import type { Subject } from '../../subject'

interface Badges {
  /** The type says which programme has given the badge; "ORVENDA" is the maker itself. */
  badges: { badgeType: string; alias: string }[]
}

/** The roles that people have in their community. */
export const badges: Subject<ByPerson<Badges>> = {
  createData: () =>
    new ByPerson<Badges>(() => ({ badges: [] }), {
      ada: { badges: [{ badgeType: 'ORVENDA', alias: 'COMMUNITY_LEADER' }] },
      wanda: {
        badges: [
          { badgeType: 'MRL_COMMUNITY_AMBASSADOR', alias: 'MRL_COMMUNITY_AMBASSADOR' },
          { badgeType: 'GRIMH_COMMUNITY_AMBASSADOR', alias: 'GRIMH_COMMUNITY_AMBASSADOR' },
        ],
      },
      bruno: { badges: [{ badgeType: 'MRL_COMMUNITY_AMBASSADOR', alias: 'MRL_COMMUNITY_AMBASSADOR' }] },
    }),
  fields: {
    User: { badges: ({ id }: Person, _args, { data }) => data.badges.get(id).badges },
  },
}
