import type { Environment } from 'relay-runtime'
import { hasEnded } from '@/core/graphql/createGraphQLEnvironment'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { perSession } from '@/core/graphql/perSession'
import { nextNetworkRecovery } from '@/core/http/networkRecoveries'
import { webStorage } from '@/core/storage/webStorage'
import { DeleteChannelPresenceMutation } from './DeleteChannelPresenceMutation'
import { UpdateChannelPresenceMutation } from './UpdateChannelPresenceMutation'

interface Presence {
  channelId?: string
  /** The channel that the backend knows, or is being told of. Null when it has to be told again. */
  reportedId?: string | null
  isReporting?: boolean
  /** How often reporting has failed since it last worked. */
  failures: number
}

/** After this many failures, the backend may be refusing it without saying so. */
const MAX_TRIES = 10

const storage = webStorage('local')

/** Stored while the backend may think that the person is looking at a channel. The app may close before it is told. */
const KEY = 'isPresentInChannel'

const getPresence = perSession(
  (): Presence => ({ failures: 0, reportedId: storage.get(KEY) ? null : undefined }),
)

/**
 * Tells the backend which channel the person is looking at, or that there is none. It knows only one, so the calls wait
 * for each other: otherwise, the late end of one presence would end the next as well. A report that fails is repeated
 * once the network is back, because no phone rings for a channel that the backend thinks somebody is looking at.
 */
export async function reportPresence(environment: Environment, channelId?: string): Promise<void> {
  const presence = getPresence(environment)
  presence.channelId = channelId
  if (presence.isReporting) return
  presence.isReporting = true
  // When one channel replaces another, both report it in the same moment. One call is enough then.
  await null
  while (presence.reportedId !== presence.channelId) {
    const { channelId } = presence
    presence.reportedId = channelId
    if (channelId) storage.set(KEY, 'true')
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
      if (!channelId) storage.remove(KEY)
    } catch (failure) {
      const isWorthIt = getFailureKind(failure) === 'outOfReach' && ++presence.failures < MAX_TRIES
      if (isWorthIt) void nextNetworkRecovery().then(tellAgain)
    }
  }
  presence.isReporting = false
}

/** Call this when the app starts. Otherwise, no phone would ring for the channel that was open when the battery died. */
export const endFormerPresence = (environment: Environment): Promise<void> =>
  reportPresence(environment, getPresence(environment).channelId)
