import { bundleScript } from '../site/bundleScript'
import type { Subject } from '../subject'

/** The help desk, which provides the app's chat with support. */
export const helpDesk: Subject<null> = {
  createData: () => null,
  routes: {
    '/help-desk/chat.js': async () =>
      new Response(await bundleScript('support/chatWidget.ts'), {
        headers: { 'Content-Type': 'text/javascript', 'Cache-Control': 'max-age=3600' },
      }),
  },
}
