import type { Person } from '../../accounts/people'
import { ByPerson } from '../../ByPerson'
import type { Subject } from '../../subject'

export interface DiscordUser {
  discordId: string
  discordUserName: string
  discordDisplayName: string
}

interface Connections {
  discordUser: DiscordUser | null
}

/** The accounts elsewhere that people have linked to theirs. */
export const connections: Subject<ByPerson<Connections>> = {
  createData: () =>
    new ByPerson<Connections>(() => ({ discordUser: null }), {
      ada: {
        discordUser: {
          discordId: '4001',
          discordUserName: 'ada.f',
          discordDisplayName: 'Ada at the harbour',
        },
      },
    }),
  fields: {
    User: {
      discordUser: ({ id }: Person, _args, { data, caller }) =>
        caller?.id === id ? data.connections.get(id).discordUser : null,
    },
  },
}
