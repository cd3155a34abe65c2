import { expect, type Page, type Request } from '@playwright/test'
import { Downstream, Upstream } from '../src/core/realtime/frames'

/**
 * Follows what a page asks from now on, by requests or on its live connection. The returned function waits until
 * everything has been answered, except requests that match `lost`. Call it before the page's clock jumps far ahead, or
 * the app gives up on whatever is still on its way.
 */
export function followRequests(page: Page): (lost?: RegExp) => Promise<void> {
  const open = new Set<Request>()
  page.on('request', (request) => open.add(request))
  page.on('requestfinished', (request) => open.delete(request))
  page.on('requestfailed', (request) => open.delete(request))

  let subscriptions = new Set<unknown>()
  page.on('websocket', (socket) => {
    // The app subscribes as soon as the connection is open. Nobody waits for the previous one any more.
    const unanswered = new Set<unknown>([socket.url()])
    subscriptions = unanswered
    socket.on('framesent', ({ payload }) => {
      const { requestId, subscribe } = Upstream.decode(Buffer.from(payload))
      if (subscribe) unanswered.add(requestId)
      unanswered.delete(socket.url())
    })
    socket.on('framereceived', ({ payload }) =>
      unanswered.delete(Downstream.decode(Buffer.from(payload)).response?.requestId),
    )
    socket.on('close', () => unanswered.clear())
  })

  return async (lost) => {
    const findAwaited = () => [...open].filter((request) => !lost?.test(request.postData() ?? ''))
    await expect.poll(() => [...findAwaited().map((request) => request.url()), ...subscriptions]).toEqual([])
  }
}
