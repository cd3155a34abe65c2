// @vitest-environment node
import { once } from 'node:events'
import { afterAll, beforeAll, expect, it } from 'vitest'
import { WebSocket } from 'ws'
import { Downstream, ResponseStatus, Upstream } from '../../src/core/realtime/frames'
import { createBackend } from '../createBackend'
import { ask } from '../graphql/ask'
import { type Site, serve } from '../serve'

const backend = createBackend()
let site: Site
let socket: WebSocket

const connect = (token: string) =>
  new WebSocket(`${site.origin.replace('http', 'ws')}/mf/ws?pg-token=${token}`)
const subscribe = (topicId: string) =>
  socket.send(Upstream.encode({ requestId: 7n, subscribe: { topics: [{ topicId, namespace: 'quillmar' }] } }))
const readFrame = async () => Downstream.decode(new Uint8Array((await once(socket, 'message'))[0]))
const knock = (door: string, body?: object) =>
  fetch(`${site.origin}/control/${door}`, body && { method: 'POST', body: JSON.stringify(body) })

beforeAll(async () => {
  site = await serve(backend)
  const { data } = await ask(backend, '{ me { pushgatewayToken } }', {}, { as: 'ada' })
  socket = connect(data.me.pushgatewayToken)
  expect(await readFrame()).toMatchObject({ connected: {} })
})
afterAll(() => site.close())

it('lets nobody in with a made-up token', async () => {
  const [error] = await once(connect('x'), 'error')
  expect(error.message).toContain('401')
})

it.each([
  ['user-ada', ResponseStatus.OK],
  ['user-bruno', ResponseStatus.UNAUTHORIZED],
])('answers who asks for the topic %s with %i', async (topicId, responseStatus) => {
  subscribe(topicId)
  expect(await readFrame()).toMatchObject({ response: { requestId: 7n, responseStatus } })
})

it('sends what the control door wants, and shows it what came', async () => {
  for (const frame of [{ drain: {} }, '2200']) {
    const next = readFrame()
    expect((await knock('disturb-connections', { person: 'ada', frame })).status).toBe(204)
    expect(await next).toEqual({ drain: {} })
  }
  expect((await knock('disturb-connections', { person: 'bruno', frame: '2200' })).status).toBe(400)
  expect(await (await knock('received-frames')).json()).toContainEqual({
    person: 'ada',
    frame: { requestId: '7', subscribe: { topics: [{ topicId: 'user-ada', namespace: 'quillmar' }] } },
  })
})

it('ends the connections when it closes', async () => {
  const end = once(socket, 'close')
  await site.close()
  await end
})
