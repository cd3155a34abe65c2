// @vitest-environment node
import { once } from 'node:events'
import { afterAll, beforeAll, expect, it } from 'vitest'
import { WebSocket } from 'ws'
import { Downstream, ResponseStatus, Upstream } from '../../src/core/realtime/frames'
import { createBackend } from '../createBackend'
import { sendOperation } from '../graphql/sendOperation'
import { type Site, serve } from '../serve'

const backend = createBackend()
let site: Site
let token: string
let socket: WebSocket

const connect = (token: string) =>
  new WebSocket(`${site.origin.replace('http', 'ws')}/mf/ws?pg-token=${token}`)
const subscribe = (topicId: string) =>
  socket.send(Upstream.encode({ requestId: 7n, subscribe: { topics: [{ topicId, namespace: 'quillmar' }] } }))
const readFrame = async () => Downstream.decode(new Uint8Array((await once(socket, 'message'))[0]))
const callControl = (endpoint: string, body?: object) =>
  fetch(`${site.origin}/control/${endpoint}`, body && { method: 'POST', body: JSON.stringify(body) })

beforeAll(async () => {
  site = await serve(backend)
  const { data } = await sendOperation(backend, '{ me { pushgatewayToken } }', {}, { as: 'ada' })
  token = data.me.pushgatewayToken
  socket = connect(token)
  expect(await readFrame()).toMatchObject({ connected: {} })
})
afterAll(() => site.close())

it('refuses an invalid token', async () => {
  const [error] = await once(connect('x'), 'error')
  expect(error.message).toContain('401')
})

it.each([
  ['user-ada', ResponseStatus.OK],
  ['user-bruno', ResponseStatus.UNAUTHORIZED],
])('answers a subscription to the topic %s with %i', async (topicId, responseStatus) => {
  subscribe(topicId)
  expect(await readFrame()).toMatchObject({ response: { requestId: 7n, responseStatus } })
})

it('sends what the control API wants, and shows it what has arrived', async () => {
  for (const frame of [{ drain: {} }, '2200']) {
    const next = readFrame()
    expect((await callControl('disturb-connections', { person: 'ada', frame })).status).toBe(204)
    expect(await next).toEqual({ drain: {} })
  }
  expect((await callControl('disturb-connections', { person: 'bruno', frame: '2200' })).status).toBe(400)
  expect(await (await callControl('received-frames')).json()).toContainEqual({
    person: 'ada',
    frame: { requestId: '7', subscribe: { topics: [{ topicId: 'user-ada', namespace: 'quillmar' }] } },
  })
})

it.each([
  ['bytes that are not a frame of the gateway', true],
  ['an invalid text, against the rules of sockets', false],
])('closes the connection of a client that sends %s, and no other', async (_, binary) => {
  const other = connect(token)
  await once(other, 'open')
  other.send(Buffer.from('ff', 'hex'), { binary })
  expect((await once(other, 'close'))[0]).toBe(1007)
  subscribe('user-ada')
  expect(await readFrame()).toMatchObject({ response: {} })
})

it('closes the connections of somebody whose session ends, and lets them in again only with a new one', async () => {
  backend.control.endSessions('bruno')
  expect(socket.readyState).toBe(WebSocket.OPEN)
  const end = once(socket, 'close')
  backend.control.endSessions('ada')
  await end
  await expect(once(connect(token), 'open')).rejects.toThrow('401')
  backend.control.openSession('ada')
  socket = connect(token)
  await once(socket, 'open')
})

it('ends the connections when it closes', async () => {
  const end = once(socket, 'close')
  await site.close()
  await end
})
