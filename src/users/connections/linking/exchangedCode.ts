import type { DiscordIntegration_page_Query$data } from '@/__generated__/DiscordIntegration_page_Query.graphql'
import { webStorage } from '@/core/storage/webStorage'

type Answer = DiscordIntegration_page_Query$data

/** Whom an authorisation code has named, and whether they are linked by now. */
export interface Exchange {
  code: string
  me: NonNullable<Answer['me']>
  discordUser: NonNullable<NonNullable<Answer['getDiscordIdentity']>['discordUser']>
  isLinked: boolean
}

const KEY = 'exchangedDiscordCode'
const storage = webStorage('session')

/** A code works once. So the tab keeps what has come of the last one, for when the page loads again. */
export const exchangedCode = {
  /** Null for another code, and for one that another person has exchanged. */
  find(code: string, userId: string): Exchange | null {
    const exchange: Exchange | null = JSON.parse(storage.get(KEY) ?? 'null')
    return exchange?.code === code && exchange.me.id === userId ? exchange : null
  },

  keep: (exchange: Exchange): void => storage.set(KEY, JSON.stringify(exchange)),
}
