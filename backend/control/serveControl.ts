import type { Control } from './Control'

const isOwnMachine = (request: Request, peer: string | undefined) => {
  const { hostname, origin } = new URL(request.url)
  return (
    ['127.0.0.1', '::1', '::ffff:127.0.0.1'].includes(peer ?? '') &&
    // A foreign page can make its own host name lead here, but it can't send another one.
    ['localhost', '127.0.0.1', '[::1]'].includes(hostname) &&
    [origin, null].includes(request.headers.get('Origin')) &&
    ['same-origin', 'none', null].includes(request.headers.get('Sec-Fetch-Site'))
  )
}

const answer = async (control: Control, request: Request, door: string) => {
  switch (`${request.method} ${door}`) {
    case 'GET received':
      return Response.json(control.received)
    case 'POST answer': {
      const { name, ...answer } = await request.json()
      control.answer(name, answer)
      return new Response(null, { status: 204 })
    }
    case 'POST open-session': {
      const { person, on } = await request.json()
      return Response.json(control.openSession(person, on))
    }
  }
  return new Response('Not found', { status: 404 })
}

/** The control door over HTTP, for this machine's own tools and pages; null for all other paths. */
export async function serveControl(
  control: Control,
  request: Request,
  peer?: string,
): Promise<Response | null> {
  const { pathname } = new URL(request.url)
  if (!pathname.startsWith('/control/')) return null
  if (!isOwnMachine(request, peer)) return new Response('This door is for its own machine', { status: 403 })
  return answer(control, request, pathname.slice('/control/'.length)).catch(
    (error) => new Response(error.message, { status: 400 }),
  )
}
