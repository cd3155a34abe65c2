import { expect, type Page, type Request } from '@playwright/test'

/**
 * Follows a page's requests from now on. The returned function waits until all are answered but those that match `lost`.
 * Before the page's clock jumps far, that is needed: the app would give up on what is still on its way.
 */
export function followRequests(page: Page): (lost?: RegExp) => Promise<void> {
  const open = new Set<Request>()
  page.on('request', (request) => open.add(request))
  page.on('requestfinished', (request) => open.delete(request))
  page.on('requestfailed', (request) => open.delete(request))
  return async (lost) => {
    const findAwaited = () => [...open].filter((request) => !lost?.test(request.postData() ?? ''))
    await expect.poll(() => findAwaited().map((request) => request.url())).toEqual([])
  }
}
