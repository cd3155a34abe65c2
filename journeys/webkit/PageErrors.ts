import type { PageScript } from '../../backend/site/PageScript'

const SCRIPT = '/page-errors.js'
const ERRORS = '/page-errors'

/** Runs before the app's own scripts. Beacons arrive even if the page goes. */
const TELL = `{
  const tell = (...error) => navigator.sendBeacon('${ERRORS}', error.map(String).join(' '))
  const { error: show } = console
  console.error = (...error) => {
    tell(...error)
    show(...error)
  }
  addEventListener('error', ({ error }) => error && tell(error))
  addEventListener('unhandledrejection', ({ reason }) => tell(reason))
}`

/** Collects the errors in pages of a browser whose driver doesn't report them. */
export class PageErrors implements PageScript {
  private readonly pending: Promise<string>[] = []

  read = (): Promise<string[]> => Promise.all(this.pending)

  addTo(html: string): string {
    return html.replace('<head>', `<head><script src="${SCRIPT}"></script>`)
  }

  fetch(request: Request): Response | null {
    const { pathname } = new URL(request.url)
    if (pathname === SCRIPT) return new Response(TELL, { headers: { 'Content-Type': 'text/javascript' } })
    if (pathname !== ERRORS) return null
    this.pending.push(request.text())
    return new Response()
  }
}
