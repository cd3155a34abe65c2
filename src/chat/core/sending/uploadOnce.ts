import type { Environment } from 'relay-runtime'
import { perSession } from '@/core/graphql/perSession'
import type { Delivery } from './Outbox'

type Upload = ReturnType<Delivery['publish']>

/** By the id of the message. */
const getUploads = perSession(() => new Map<string, Upload>())

/**
 * Sends a message with pictures, or joins the upload that is still running. On a slow network, that takes longer than the
 * app waits for an answer, and a second upload would only slow down the first.
 */
export function uploadOnce(environment: Environment, messageId: string, publish: () => Upload): Upload {
  const uploads = getUploads(environment)
  const upload = uploads.get(messageId) ?? publish().finally(() => uploads.delete(messageId))
  uploads.set(messageId, upload)
  return upload
}
