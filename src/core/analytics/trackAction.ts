import type { Environment } from 'relay-runtime'
import { logError } from '../reporting/logError'
import type { ClientAction } from './ClientAction'
import { TrackClientActionMutation } from './TrackClientActionMutation'

/** Tells the backend what the person did. Never rejects: a failure is logged under the given method and file. */
export const trackAction = (
  environment: Environment,
  action: ClientAction,
  method: string,
  file: string,
): Promise<unknown> =>
  TrackClientActionMutation.commit(environment, action).catch((error) =>
    logError('TrackClientActionMutation', method, file, error),
  )
