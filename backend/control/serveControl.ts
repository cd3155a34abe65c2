import type { Control } from './Control'

const isOwnMachine = (request: Request, peer: string | undefined) => {
  const { hostname, origin } = new URL(request.url)
  return (
    ['127.0.0.1', '::1', '::ffff:127.0.0.1'].includes(peer ?? '') &&
    // Prevents DNS rebinding: a foreign site can point its host name to this machine, but can't send one of these.
    ['localhost', '127.0.0.1', '[::1]'].includes(hostname) &&
    [origin, null].includes(request.headers.get('Origin')) &&
    ['same-origin', 'none', null].includes(request.headers.get('Sec-Fetch-Site'))
  )
}

/** The endpoints of the control API. Each calls a method of `Control`, and takes its arguments as one JSON object. */
// biome-ignore lint/suspicious/noExplicitAny: it comes from this machine's own tools
const ENDPOINTS: Record<string, (control: Control, input: any) => unknown> = {
  'GET received': ({ received }) => received,
  'GET received-frames': ({ receivedFrames }) => receivedFrames,
  'GET rung': ({ rung }) => rung,
  'POST answer': (control, { name, ...answer }) => control.answer(name, answer),
  'POST open-session': (control, { person, on }) => control.openSession(person, on),
  'POST end-sessions': (control, { person }) => control.endSessions(person),
  'POST change-person': (control, { person, ...changes }) => control.changePerson(person, changes),
  'POST say': (control, { person, channel, text, times }) => control.say(person, channel, text, times),
  'POST crowd-conversations': (control, { person, count }) => control.crowdConversations(person, count),
  'POST moderate': (control, { channel, status, message, reason }) =>
    control.moderate(channel, status, { messageId: message, reason }),
  'POST decide-appeal': (control, { content, isApproved }) => control.decideAppeal(content, isApproved),
  'POST form-raid-lobby': (control, group) => control.formRaidLobby(group),
  'POST age-raid-lobby': (control, { id, seconds }) => control.ageRaidLobby(id, seconds),
  'POST answer-hatch-request': (control, { id, status }) => control.answerHatchRequest(id, status),
  'POST light-flare': (control, { person, gym }) => control.lightFlare(person, gym),
  'POST move-share': (control, { share, ...place }) => control.moveShare(share, place),
  'POST end-share': (control, { share }) => control.endShare(share),
  'POST shorten-shares': (control, { seconds }) => control.shortenShares(seconds),
  'POST change-settings': (control, changes) => control.changeSettings(changes),
  'POST change-map-object': (control, { id, ...changes }) => control.changeMapObject(id, changes),
  'POST crowd-map': (control, { count }) => control.crowdMap(count),
  'POST offer-update': (control, { version }) => control.offerUpdate(version),
  'POST disturb-connections': (control, trouble) => control.disturbConnections(trouble),
}

/** JSON has no bigint. */
const toJson = (value: unknown) =>
  JSON.stringify(value, (_, part) => (typeof part === 'bigint' ? String(part) : part))

async function answer(control: Control, request: Request, name: string): Promise<Response> {
  const endpoint = ENDPOINTS[`${request.method} ${name}`]
  if (!endpoint) return new Response(`There are ${Object.keys(ENDPOINTS).join(', ')}`, { status: 404 })
  const result = endpoint(control, request.method === 'POST' && (await request.json()))
  if (result === undefined) return new Response(null, { status: 204 })
  return new Response(toJson(result), { headers: { 'Content-Type': 'application/json' } })
}

/** The control API over HTTP, for this machine's own tools and pages; null for all other paths. */
export async function serveControl(
  control: Control,
  request: Request,
  peer?: string,
): Promise<Response | null> {
  const { pathname } = new URL(request.url)
  if (!pathname.startsWith('/control/')) return null
  if (!isOwnMachine(request, peer))
    return new Response('The control API is for its own machine', { status: 403 })
  return answer(control, request, pathname.slice('/control/'.length)).catch(
    (error) => new Response(error.message, { status: 400 }),
  )
}
