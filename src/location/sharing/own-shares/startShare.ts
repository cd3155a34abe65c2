import type { Environment } from 'relay-runtime'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { findStartedShares } from './findStartedShares'
import type { ShareRequest } from './UnconfirmedShareStore'
import { inTurnAt, rememberUntilConfirmed } from './unconfirmedShares'

/**
 * Shares the person's location with `create`, which resolves to the share's id. If that fails, the share may be running
 * all the same, with only the response lost. So it counts as failed only if the backend knows of no share, or can't be
 * asked.
 */
export function startShare(
  environment: Environment,
  request: ShareRequest,
  create: () => Promise<string | undefined>,
): Promise<string | undefined> {
  let foundId: string | undefined
  const isRunning = async () => {
    foundId = (await findStartedShares(environment, request))[0]?.id
    return foundId !== undefined
  }
  const start = async () => (await verifyOnFailure(environment, create(), isRunning)) ?? foundId
  const place = request.channelId ?? request.eventId!
  return inTurnAt(place)(() => rememberUntilConfirmed(environment, request, start))
}
