import type { Environment } from 'relay-runtime'
import { hasEnded } from '@/core/graphql/createGraphQLEnvironment'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { perSession } from '@/core/graphql/perSession'
import { nextNetworkReturn } from '@/core/http/networkReturns'
import { DeleteChannelPresenceMutation } from './DeleteChannelPresenceMutation'
import { UpdateChannelPresenceMutation } from './UpdateChannelPresenceMutation'

interface Presence {
  channelId?: string
  /** The channel that the backend knows, or is being told of. Null when it has to be told again. */
  reportedId?: string | null
  isReporting?: boolean
  /** How often it has failed since the backend last heard of one. */
  failures: number
}

/** After this many failures, the backend may be refusing it without saying so. */
const MAX_TRIES = 10

const getPresence = perSession((): Presence => ({ failures: 0 }))

/**
 * Tells the backend at which channel the person looks; without an id, at none. It knows only one, so the calls wait for
 * each other: the late end of one presence would end the next as well. What it could not hear is told again once the network
 * is back: no phone rings for a channel at which the backend believes somebody to look.
 */
export async function reportPresence(environment: Environment, channelId?: string): Promise<void> {
  const presence = getPresence(environment)
  presence.channelId = channelId
  if (presence.isReporting) return
  presence.isReporting = true
  // A channel that takes the place of another one says so in the same moment. One call is enough then.
  await null
  while (presence.reportedId !== presence.channelId) {
    const { channelId } = presence
    presence.reportedId = channelId
    const report = channelId
      ? UpdateChannelPresenceMutation.commit(environment, channelId)
      : DeleteChannelPresenceMutation.commit(environment)
    const tellAgain = () => {
      if (presence.reportedId !== channelId || hasEnded(environment)) return
      presence.reportedId = null
      void reportPresence(environment, presence.channelId)
    }
    try {
      await report
      presence.failures = 0
    } catch (failure) {
      const isWorthIt = getFailureKind(failure) === 'outOfReach' && ++presence.failures < MAX_TRIES
      if (isWorthIt) void nextNetworkReturn().then(tellAgain)
    }
  }
  presence.isReporting = false
}
