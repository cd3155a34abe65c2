import type { PageScript } from './PageScript'

const SCRIPT = '/live-reload.js'
const BUILDS = '/live-reload/builds'

/** Also reloads after a restart of the server, since its data has changed. */
const LISTEN = `const builds = new EventSource('${BUILDS}')
builds.onmessage = () => location.reload()
builds.onerror = () => { builds.onopen = builds.onmessage }
`

/** Reloads the open pages after a new build. Only a server that is given one puts its script into the page. */
export class LiveReload implements PageScript {
  private readonly pages = new Set<ReadableStreamDefaultController>()

  addTo(html: string): string {
    return html.replace('</head>', `<script src="${SCRIPT}"></script></head>`)
  }

  fetch({ url }: Request): Response | null {
    const { pathname } = new URL(url)
    if (pathname === SCRIPT) {
      return new Response(LISTEN, { headers: { 'Content-Type': 'text/javascript' } })
    }
    if (pathname !== BUILDS) return null
    return new Response(this.listen(), { headers: { 'Content-Type': 'text/event-stream' } })
  }

  reload(): void {
    for (const page of this.pages) page.enqueue(Buffer.from('data: new\n\n'))
  }

  private listen(): ReadableStream {
    let page: ReadableStreamDefaultController
    return new ReadableStream({
      start: (controller) => {
        page = controller
        this.pages.add(page)
        // Sends something at once, because the headers of a response only go out with its first bytes.
        page.enqueue(Buffer.from('retry: 1000\n\n'))
      },
      cancel: () => {
        this.pages.delete(page)
      },
    })
  }
}
