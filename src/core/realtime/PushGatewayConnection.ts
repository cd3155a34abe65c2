import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'
import { Downstream, Upstream } from './frames'

const RESPONSE_TIMEOUT_MS = 5 * TimeMs.SECOND

const LONGEST_SILENCE_MS = TimeMs.MINUTE

interface Listener {
  onFrame(frame: Downstream): void
  /** The socket was open and has closed by itself. */
  onClosed(): void
  /** Nothing has arrived for a minute. */
  onSilence(): void
}

type Message = Pick<Upstream, 'subscribe' | 'probe'>

/** The lower 32 bits of the milliseconds since 1970. */
const createRequestId = (): bigint => BigInt(Date.now() >>> 0)

/** One socket to the push gateway, from the attempt to open it until its end. */
export class PushGatewayConnection {
  /** Rejects if the socket can't be opened. Stays pending if we close it before that. */
  readonly opened: Promise<void>
  private readonly socket: WebSocket
  private readonly life = new AbortController()
  private readonly requests = new Set<{ requestId: bigint; settle: (isAnswered: boolean) => void }>()
  private silence?: ReturnType<typeof setTimeout>

  constructor(url: string, { onFrame, onClosed, onSilence }: Listener) {
    const socket = new WebSocket(url)
    socket.binaryType = 'arraybuffer'
    this.socket = socket
    const { signal } = this.life

    const receive = ({ data }: MessageEvent<ArrayBuffer>) => {
      clearTimeout(this.silence)
      this.silence = setTimeout(onSilence, LONGEST_SILENCE_MS)
      const frame = Downstream.decode(new Uint8Array(data))
      for (const request of this.requests) {
        if (request.requestId !== frame.response?.requestId) continue
        request.settle(true)
        this.requests.delete(request)
      }
      onFrame(frame)
    }
    const end = () => {
      this.leave()
      onClosed()
    }
    socket.addEventListener('message', receive, { signal })
    this.opened = new Promise((resolve, reject) => {
      const open = () => {
        socket.addEventListener('close', end, { signal })
        resolve()
      }
      // Has no effect once the socket is open. Browsers don't say why a connection has failed.
      const fail = () => reject(new Error('The push gateway can not be reached'))
      socket.addEventListener('open', open, { signal })
      socket.addEventListener('close', fail, { signal })
    })
  }

  get readyState(): number {
    return this.socket.readyState
  }

  send(message: Message, requestId = createRequestId()): void {
    this.socket.send(Upstream.encode({ requestId, ...message }))
  }

  /** Resolves to whether an answer came, good or bad, before the connection ended. Rejects after the timeout. */
  request(message: Message, timeoutMs = RESPONSE_TIMEOUT_MS): Promise<boolean> {
    const requestId = createRequestId()
    const answered = new Promise<boolean>((settle) => {
      this.requests.add({ requestId, settle })
    })
    const expired = delay(timeoutMs).then(() => {
      throw new Error(`Timeout of: ${timeoutMs}ms exceeded!`)
    })
    this.send(message, requestId)
    return Promise.race([answered, expired])
  }

  /** Closes the socket without calling `onClosed`. */
  close(): void {
    this.leave()
    this.socket.close()
  }

  private leave(): void {
    this.life.abort()
    clearTimeout(this.silence)
    for (const { settle } of this.requests) settle(false)
  }
}
