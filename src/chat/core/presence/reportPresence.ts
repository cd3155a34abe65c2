import type { Environment } from 'relay-runtime'
import { perSession } from '@/core/graphql/perSession'
import { DeleteChannelPresenceMutation } from './DeleteChannelPresenceMutation'
import { UpdateChannelPresenceMutation } from './UpdateChannelPresenceMutation'

interface Presence {
  channelId?: string
  /** The channel that the backend knows, or is being told of. */
  reportedId?: string
  isReporting?: boolean
}

const getPresence = perSession((): Presence => ({}))

/**
 * Tells the backend at which channel the person looks; without an id, at none. It knows only one, so the calls wait for
 * each other: the late end of one presence would end the next as well. What fails is not told again.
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
    await report.catch(() => {})
  }
  presence.isReporting = false
}
