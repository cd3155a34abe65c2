import type { Server } from 'node:http'
import { type WebSocket, WebSocketServer } from 'ws'
import type { Person } from '../accounts/people'
import type { Backend } from '../createBackend'
import { toRequest } from '../site/toRequest'
import { authenticate } from './authenticate'

/** Accepts connections to the push gateway on the backend's own server. Returns a function that closes them all. */
export function serveGateway(server: Server, backend: Backend): () => void {
  const sockets = new WebSocketServer({ noServer: true })

  const open = (person: Person, socket: WebSocket) => {
    const connection = backend.data.realtime.open(person, {
      send: (frame) => socket.send(frame),
      close: () => socket.close(),
    })
    socket.on('close', connection.end)
    // After an invalid frame, the socket closes by itself.
    socket.on('error', () => {})
    socket.on('message', (bytes: Buffer) => {
      try {
        connection.receive(new Uint8Array(bytes))
      } catch (error) {
        // The app sends no messages that can't be decoded, so this is another client.
        socket.close(1007, (error as Error).message.slice(0, 100))
      }
    })
  }

  server.on('upgrade', async (incoming, stream, head) => {
    // The client may disconnect before it gets a response.
    stream.on('error', () => {})
    const request = toRequest(incoming, stream)
    const person = request && (await authenticate(backend, request).catch(() => null))
    if (!person) return stream.end('HTTP/1.1 401 Unauthorized\r\n\r\n')
    sockets.handleUpgrade(incoming, stream, head, (socket) => open(person, socket))
  })

  return () => {
    for (const socket of sockets.clients) socket.terminate()
  }
}
