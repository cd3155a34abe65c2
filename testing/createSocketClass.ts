import type { Backend } from '../backend/createBackend'
import { openLine } from '../backend/realtime/openLine'

/** A `WebSocket` that leads to the backend's push gateway without a network in between. */
export const createSocketClass = ({ data }: Backend) =>
  class extends EventTarget {
    static readonly OPEN = 1
    binaryType = 'blob'
    readyState = 0
    private readonly line

    constructor(url: string) {
      super()
      this.line = openLine(data, url, {
        send: (frame) => this.tell(new MessageEvent('message', { data: new Uint8Array(frame).buffer })),
        close: () => this.close(),
      })
      this.tell(new Event(this.line ? 'open' : 'error'), this.line ? 1 : 3)
    }

    send(frame: Uint8Array): void {
      this.line!.receive(frame)
    }

    close(): void {
      this.line?.end()
      this.tell(new Event('close'), 3)
    }

    /** As late as a real one would. */
    private tell(event: Event, readyState = this.readyState): void {
      queueMicrotask(() => {
        this.readyState = readyState
        this.dispatchEvent(event)
      })
    }
  }
