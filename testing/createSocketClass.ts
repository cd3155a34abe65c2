import type { Backend } from '../backend/createBackend'
import { authenticate } from '../backend/realtime/authenticate'
import type { Connection } from '../backend/realtime/Gateway'

/** A `WebSocket` that leads to the backend's push gateway without a network in between. */
export const createSocketClass = (backend: Backend) =>
  class Socket extends EventTarget {
    static readonly OPEN = 1
    static readonly CLOSED = 3
    binaryType = 'blob'
    readyState = 0
    private connection?: Connection

    constructor(url: string) {
      super()
      this.open(new Request(url.replace(/^ws/, 'http')))
    }

    send(frame: Uint8Array): void {
      if (this.readyState === 0) throw new Error('The socket is not open yet')
      if (this.readyState === Socket.OPEN) this.connection!.receive(frame)
    }

    close(): void {
      this.readyState = Socket.CLOSED
      this.connection?.end()
      queueMicrotask(() => this.dispatchEvent(new Event('close')))
    }

    private async open(request: Request): Promise<void> {
      const person = await authenticate(backend, request)
      if (this.readyState === Socket.CLOSED) return
      if (!person) return this.close()
      this.readyState = Socket.OPEN
      this.connection = backend.data.realtime.open(person, {
        send: (frame) => {
          const message = new MessageEvent('message', { data: new Uint8Array(frame).buffer })
          queueMicrotask(() => this.dispatchEvent(message))
        },
        close: () => this.close(),
      })
      this.dispatchEvent(new Event('open'))
    }
  }
