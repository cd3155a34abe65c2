import type { Server } from 'node:http'
import { WebSocketServer } from 'ws'
import type { BackendData } from '../subjects'
import { openLine } from './openLine'

/** Lets browsers open their lines to the push gateway on the backend's own server. */
export function serveGateway(server: Server, data: BackendData): void {
  const sockets = new WebSocketServer({ noServer: true })
  server.on('upgrade', (request, connection, head) => {
    sockets.handleUpgrade(request, connection, head, (socket) => {
      const client = { send: (frame: Uint8Array) => socket.send(frame), close: () => socket.close() }
      const line = openLine(data, request.url!, client)
      if (!line) return socket.close(4401, 'Nobody has this token')
      // Whoever sends what can't be read is no client of ours.
      socket.on('message', (bytes: Buffer) => {
        try {
          line.receive(new Uint8Array(bytes))
        } catch (error) {
          socket.close(1007, (error as Error).message.slice(0, 100))
        }
      })
      socket.on('close', line.end)
    })
  })
}
