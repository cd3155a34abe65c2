import type { Person } from '../../accounts/people'
import { ByPerson } from '../../ByPerson'
import type { Subject } from '../../subject'

interface RaidEligibility {
  /** What keeps the person from raids, at the gym and from afar. */
  mrlRaidEligibility: { local: string; remote: string }
}

const refuse = (reason: string): RaidEligibility => ({
  mrlRaidEligibility: { local: reason, remote: reason },
})

/** What Morletta says of each player. */
export const raidEligibility: Subject<ByPerson<RaidEligibility>> = {
  createData: () =>
    new ByPerson(() => refuse('ELIGIBLE'), {
      quirin: refuse('PLAYER_NOT_FOUND'),
      rozalia: refuse('PLAYER_BELOW_MINIMUM_LEVEL'),
      sami: refuse('INACCESSIBLE'),
      uma: refuse('DAILY_LIMIT'),
    }),
  fields: {
    User: {
      mrlRaidEligibility: ({ id }: Person, _args, { data, caller }) =>
        caller?.id === id ? data.raidEligibility.get(id).mrlRaidEligibility : null,
    },
  },
}
