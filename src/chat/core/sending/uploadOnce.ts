import type { Publish } from './Outbox'

type Upload = ReturnType<Publish>

/** What is still on its way, by the id of the message. */
const uploads = new Map<string, Upload>()

// What a phone was sending when it fell asleep or lost the network may never arrive, and the request may not fail either.
document.addEventListener('visibilitychange', () => document.hidden || uploads.clear())
window.addEventListener('online', () => uploads.clear())

/**
 * Sends a message with pictures, or joins the upload that is still running. On a slow network, that takes longer than the
 * app waits for an answer, and a second upload would only slow down the first.
 */
export function uploadOnce(messageId: string, publish: Publish): Upload {
  const running = uploads.get(messageId)
  if (running) return running
  const upload: Upload = publish().finally(() => {
    // Another one may have replaced it.
    if (uploads.get(messageId) === upload) uploads.delete(messageId)
  })
  uploads.set(messageId, upload)
  return upload
}
