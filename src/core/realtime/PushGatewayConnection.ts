import { TimeMs } from '@/core/time/TimeMs'
import { Downstream, Upstream } from './frames'

const RESPONSE_TIMEOUT_MS = 5 * TimeMs.SECOND

interface Listener {
  onFrame(frame: Downstream): void
  /** The socket has closed by itself. */
  onClosed(): void
}

/** Milliseconds since 1970, as far as they fit into 32 bits. */
const createRequestId = (): bigint => BigInt.asUintN(32, BigInt(Date.now()))

/** One socket to the push gateway, from its opening to its end. */
export class PushGatewayConnection {
  private readonly life = new AbortController()
  private readonly waiting = new Set<{ requestId: bigint; resolve: () => void }>()

  private constructor(
    private readonly socket: WebSocket,
    { onFrame, onClosed }: Listener,
  ) {
    const { signal } = this.life
    const receive = ({ data }: MessageEvent<ArrayBuffer>) => {
      const frame = Downstream.decode(new Uint8Array(data))
      for (const request of this.waiting) {
        if (request.requestId === frame.response?.requestId) request.resolve()
      }
      onFrame(frame)
    }
    socket.addEventListener('message', receive, { signal })
    const end = () => {
      this.life.abort()
      onClosed()
    }
    socket.addEventListener('close', end, { signal })
  }

  /** Resolves once the socket is open. */
  static open(url: string, listener: Listener): Promise<PushGatewayConnection> {
    return new Promise((resolve, reject) => {
      const socket = new WebSocket(url)
      socket.binaryType = 'arraybuffer'
      const attempt = new AbortController()
      const settle = (act: () => void) => () => {
        attempt.abort()
        act()
      }
      const { signal } = attempt
      const open = () => resolve(new PushGatewayConnection(socket, listener))
      socket.addEventListener('open', settle(open), { signal })
      // Browsers don't say what has failed.
      const fail = () => reject(new Error('The push gateway can not be reached'))
      socket.addEventListener('error', settle(fail), { signal })
      socket.addEventListener('close', settle(fail), { signal })
    })
  }

  get isOpen(): boolean {
    return this.socket.readyState === WebSocket.OPEN
  }

  send(frame: Omit<Upstream, 'requestId'>, requestId = createRequestId()): void {
    this.socket.send(Upstream.encode({ requestId, ...frame }))
  }

  /** Resolves with any answer, and when the connection ends before there is one. */
  async request(frame: Omit<Upstream, 'requestId'>): Promise<void> {
    const requestId = createRequestId()
    await new Promise<void>((resolve, reject) => {
      const request = { requestId, resolve: () => end(resolve) }
      const fail = () => reject(new Error(`Timeout of: ${RESPONSE_TIMEOUT_MS}ms exceeded!`))
      const timer = setTimeout(() => end(fail), RESPONSE_TIMEOUT_MS)
      const end = (settle: () => void) => {
        clearTimeout(timer)
        this.waiting.delete(request)
        settle()
      }
      this.waiting.add(request)
      this.life.signal.addEventListener('abort', request.resolve)
      this.send(frame, requestId)
    })
  }

  /** Nobody hears of it. */
  close(): void {
    this.life.abort()
    this.socket.close()
  }
}
