import { bundleScript } from '../site/bundleScript'
import { HOST_GAMES } from './game/hostGames'
import { toRunningBundle } from './phone/serveRunningBundle'
import { takeQueryKey } from './takeQueryKey'

/**
 * Simulates the phone app and the games in a browser. The page's address chooses what is simulated:
 *
 *     /?simulate=ios        as the phone app, over made-up native plugins; also `android`
 *     /?simulate=MRL        inside that game's client on Android; also `GRIMH`, `LMR`, `OBRINTH`
 *     /?simulate=MRL:ios    the same on iOS
 *     /?simulate=none       in a plain browser again
 *
 * A cookie remembers the setting. In the browser's console, `simulatedPhone` and `simulatedGame` show what the app has
 * asked and change the answers. Their changes survive a reload. To arrange something before the app's
 * first script, add it as JSON: `/?simulate=ios&arrange={"permissions":{"geolocation":"denied"}}`.
 */
const SETTINGS = ['none', 'ios', 'android', ...HOST_GAMES, ...HOST_GAMES.map((game) => `${game}:ios`)]

const SCRIPT_PATH = '/simulated.js'

/** Answers requests for the script that simulates the phone and the games; null for all others. */
export async function serveSimulated(request: Request): Promise<Response | null> {
  if (new URL(request.url).pathname !== SCRIPT_PATH) return null
  return new Response(await bundleScript('simulated/page.ts'), {
    headers: { 'Content-Type': 'text/javascript; charset=utf-8', 'Cache-Control': 'no-cache' },
  })
}

/** What a visitor has chosen to simulate; null in a plain browser. */
export function getSimulatedSetting({ headers }: Request): string | null {
  const setting = /(?:^|; )simulated=([^;]+)/.exec(headers.get('Cookie') ?? '')?.[1]
  return setting && setting !== 'none' && SETTINGS.includes(setting) ? setting : null
}

/** The page as its visitor gets it: in a plain browser, on the simulated phone or inside a simulated game. */
export function simulatePage(request: Request, html: string): Response {
  const { origin, pathname, search } = new URL(request.url)
  const { value: chosen, rest } = takeQueryKey(search, 'simulate')
  if (chosen !== null) {
    if (!SETTINGS.includes(chosen)) {
      return new Response(`"simulate" can be ${SETTINGS.join(', ')}.`, { status: 400 })
    }
    return new Response(null, {
      status: 302,
      headers: {
        Location: origin + pathname + rest,
        'Set-Cookie': `simulated=${chosen}; Path=/; SameSite=Lax`,
      },
    })
  }

  const setting = getSimulatedSetting(request)
  const isOnPhone = setting === 'ios' || setting === 'android'
  const page = isOnPhone ? toRunningBundle(request, html) : html
  // A real phone or game is there before the page's first script.
  const script = `<script src="${SCRIPT_PATH}" data-setting="${setting}"></script>`
  return new Response(setting ? page.replace('<head>', `<head>${script}`) : page, {
    headers: { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-cache' },
  })
}
