import { GraphQLErrorCode } from '../../../src/core/graphql/GraphQLErrorCode'
import type { Person } from '../../accounts/people'
import { requireUser } from '../../accounts/requireUser'
import { ByPerson } from '../../ByPerson'
import { Refusal } from '../../graphql/Refusal'
import { pictureUrl } from '../../images/images'
import type { Context, Subject } from '../../subject'
import { createDiscordUsers, type DiscordUser, exchangeCode, findOwner } from './discord'

interface Connections {
  discordUser: DiscordUser | null
  /** The account that they last brought a code for. They can't link any other. */
  provenDiscordUser: DiscordUser | null
}

function refuseLinked({ data, caller }: Context, { discordId }: DiscordUser): void {
  const owner = findOwner(data, discordId)
  if (!owner) return
  if (owner === caller) {
    throw new Refusal('Both accounts are linked already', {
      code: GraphQLErrorCode.DISCORD_ACCOUNT_ALREADY_LINKED,
    })
  }
  throw new Refusal('Somebody else has linked this account', {
    code: GraphQLErrorCode.DISCORD_ACCOUNT_CONFLICTING_LINK,
  })
}

/** The accounts elsewhere that people have linked to theirs. */
export const connections: Subject<ByPerson<Connections>> = {
  createData() {
    const find = (name: string) => createDiscordUsers().find((user) => user.discordUserName === name)!
    return new ByPerson<Connections>(() => ({ discordUser: null, provenDiscordUser: null }), {
      ada: { discordUser: find('ada.f') },
      bruno: { discordUser: find('okafor') },
    })
  },
  fields: {
    User: {
      discordUser: ({ id }: Person, _args, { data, caller }) =>
        caller?.id === id ? data.connections.get(id).discordUser : null,
    },
    DiscordUser: {
      discordAvatarUrl: ({ discordUserName }: DiscordUser, _args, context) =>
        pictureUrl(context, `people/${discordUserName}`),
    },
    Query: {
      getDiscordIdentity(_source, { input }, context) {
        const me = requireUser(context)
        const discordUser = exchangeCode(context.data.discord, input.code)
        refuseLinked(context, discordUser)
        context.data.connections.get(me.id).provenDiscordUser = discordUser
        return { discordUser }
      },
    },
    Mutation: {
      linkDiscordAccount(_source, { input }, context) {
        const mine = context.data.connections.get(requireUser(context).id)
        const { provenDiscordUser } = mine
        if (provenDiscordUser?.discordId !== input.discordId) {
          throw new Refusal('Nobody has shown that this account is theirs')
        }
        refuseLinked(context, provenDiscordUser)
        mine.discordUser = provenDiscordUser
        return { success: true }
      },
      unlinkDiscordAccount(_source, _args, context) {
        const me = requireUser(context)
        context.data.connections.get(me.id).discordUser = null
        return { me }
      },
    },
  },
}
