import { randomUUID } from 'node:crypto'
import { getOAuthPath } from '../../../src/core/navigation/routes/oAuthPaths'
import { getPerson } from '../../accounts/people'
import { Refusal } from '../../graphql/Refusal'
import { choicePage } from '../../site/choicePage'
import type { Subject } from '../../subject'
import type { BackendData } from '../../subjects'

export interface DiscordUser {
  discordId: string
  discordUserName: string
  discordDisplayName: string
}

interface Discord {
  users: DiscordUser[]
  /** The codes that nobody has exchanged yet. */
  codes: Map<string, { user: DiscordUser; expiresAt: number }>
}

const CODE_LIFE_MS = 5 * 60_000

export const createDiscordUsers = (): DiscordUser[] => [
  { discordId: '4003', discordUserName: 'lantern.fox', discordDisplayName: 'Lantern Fox' },
  { discordId: '4001', discordUserName: 'ada.f', discordDisplayName: 'Ada at the harbour' },
  { discordId: '4002', discordUserName: 'okafor', discordDisplayName: 'Bruno O.' },
]

/** Returns the account that a code belongs to. Refuses a code that is unknown, too old, or already used. */
export function exchangeCode({ codes }: Discord, code: string): DiscordUser {
  const found = codes.get(code)
  codes.delete(code)
  if (!found || found.expiresAt < Date.now()) throw new Refusal('Discord does not know this code')
  return found.user
}

/** The person who has linked the account at Discord; null if nobody has. */
export function findOwner({ accounts, connections }: BackendData, discordId: string) {
  const [id] = [...connections].find(([, { discordUser }]) => discordUser?.discordId === discordId) ?? []
  return id === undefined ? null : getPerson(accounts.people, id)
}

/** Simulates the page at Discord on which linking begins. It leads to the app, with a code in the address. */
export const discord: Subject<Discord> = {
  createData: () => ({ users: createDiscordUsers(), codes: new Map() }),
  routes: {
    '/discord/authorize': async (request, data) => {
      const { users, codes } = data.discord
      if (request.method !== 'POST') {
        return choicePage({
          title: 'Link Discord with Quillmar',
          question: 'These accounts are made up. Which one is yours?',
          field: 'account',
          choices: users.map(({ discordId, discordUserName, discordDisplayName }) => {
            const owner = findOwner(data, discordId)
            const details = owner ? `Linked with ${owner.displayName}` : 'Not linked yet'
            return { value: discordUserName, name: discordDisplayName, details }
          }),
        })
      }
      const chosen = (await request.formData()).get('account')
      const user = users.find(({ discordUserName }) => discordUserName === chosen)
      if (!user) return new Response('No account was chosen', { status: 400 })
      const code = randomUUID()
      codes.set(code, { user, expiresAt: Date.now() + CODE_LIFE_MS })
      const Location = `${getOAuthPath('discord')}?code=${code}`
      return new Response(null, { status: 303, headers: { Location } })
    },
  },
}
