import type { DiscordIntegration_page_Query$data } from '@/__generated__/DiscordIntegration_page_Query.graphql'
import { webStorage } from '@/core/storage/webStorage'

type Answer = DiscordIntegration_page_Query$data

/** The Discord account that an authorisation code stands for, and whether it is linked yet. */
export interface Exchange {
  code: string
  me: NonNullable<Answer['me']>
  discordUser: NonNullable<NonNullable<Answer['getDiscordIdentity']>['discordUser']>
  isLinked: boolean
}

const KEY = 'exchangedDiscordCode'
const storage = webStorage('session')

/** A code works only once, so the tab keeps the result of the last one in case the page is reloaded. */
export const exchangedCode = {
  /** Null for any other code, and for one that was exchanged by somebody else. */
  find(code: string, userId: string): Exchange | null {
    const exchange: Exchange | null = JSON.parse(storage.get(KEY) ?? 'null')
    return exchange?.code === code && exchange.me.id === userId ? exchange : null
  },

  keep: (exchange: Exchange): void => storage.set(KEY, JSON.stringify(exchange)),
}
